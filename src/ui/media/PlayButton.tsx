import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { CircularLoader } from '@/ui/CircularLoader'
import { touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { SendingContext } from '@/ui/typing'
import type { Media } from './useMedia'

interface Props {
  media: Pick<Media, 'loading' | 'paused'>
  onPress(): void
  color?: string
  size?: number
  style?: StyleProp<ViewStyle>
  /** Begins by itself: until then there is nothing to press. */
  waits?: boolean
}

/** Plays and pauses a sound; a spinner until it has loaded. */
export function PlayButton({ media, onPress, color = '#fff', size = 26, style, waits = false }: Props) {
  const { loading, paused } = media
  return (
    // What plays can be paused while its page is being sent.
    <SendingContext value={false}>
      <Touchable
        style={[styles.button, style]}
        onPress={onPress}
        disabled={waits && loading}
        accessibilityLabel={paused ? 'Play' : 'Pause'}
      >
        {loading ? (
          <CircularLoader size="small" color={color} />
        ) : (
          <Icon name={paused ? 'play' : 'pause'} size={size} color={color} />
        )}
      </Touchable>
    </SendingContext>
  )
}

const styles = StyleSheet.create({
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
