/*
 * Draws an attached sound as a row: play button, name above a slider, and a remove button where
 * the page allows it. `useAudioBar` gets the props that describe the sound and returns `media`,
 * which the player, the button and the slider share, and `press` for the button. Removal is left
 * wholly to the parent through `onClosePressed`.
 */
import { StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/common/theme'
import { Audio } from '@/platform/audio'
import { colors, radius, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { PlayButton } from './PlayButton'
import { SoundPlace } from './SoundPlace'
import { useAudioBar, type AudioBarProps } from './useAudioBar'

interface Props extends AudioBarProps {
  /** "create" where the file can still be removed. */
  page?: string
  /**
   * Called only from the remove button, which is drawn for "create" alone; without `page` the row
   * can just play.
   */
  onClosePressed?(): void
  /**
   * Puts the row on white instead of the highlight colour. The colours of the button and the
   * slider stay the same.
   */
  invertMusicPlayerColor?: boolean
}

/** Plays an attached sound in its place. */
export function PreviewAudioPlayer(props: Props) {
  // Takes out what concerns only the look and the removal, so that the rest fits `useAudioBar`.
  const { fileName, page, onClosePressed, invertMusicPlayerColor, ...file } = props
  const { media, press } = useAudioBar(file)
  return (
    <View style={[styles.box, invertMusicPlayerColor && styles.white]}>
      <Audio {...media.player} />
      <PlayButton media={media} onPress={press} color={colors.primary} style={styles.button} />
      <View style={styles.middle}>
        <Text style={styles.name} numberOfLines={1}>
          {fileName}
        </Text>
        <SoundPlace media={media} colors={[colors.primary, variables.primaryColorOpacity, colors.accent]} />
      </View>
      {page === 'create' && (
        <Touchable style={styles.remove} onPress={onClosePressed} accessibilityLabel={`Remove ${fileName}`}>
          <Icon name="close-circle" color={colors.soft} />
        </Touchable>
      )}
    </View>
  )
}

/**
 * The middle takes the width that the 80 of the play button and the optional remove button leave,
 * so a long name is cut to one line instead of pushing them out.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    paddingRight: 8,
    borderRadius: radius.m,
    backgroundColor: variables.highlightColor,
  },
  white: { backgroundColor: '#fff' },
  button: { width: 80 },
  middle: { flex: 1, paddingVertical: 5 },
  // The slider's target reaches up under the name.
  name: { ...text.small, marginLeft: 7, marginBottom: -9, fontWeight: 'bold', color: colors.ink },
  remove: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
