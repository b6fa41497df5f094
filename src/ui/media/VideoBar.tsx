/*
 * Draws the buttons, times and slider over the lower edge of a video. All playback state comes
 * from the media object, and the buttons act through its setters, so the bar keeps none of its
 * own. Visibility comes from outside in two parts: opacity fades the bar, while active decides
 * whether it takes touches and is exposed to screen readers.
 */
import { Animated, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { SeekBar } from './SeekBar'
import { TimeText } from './TimeText'
import { getVideoTimeString, secondsToTime } from './times'
import type { Media } from './useMedia'

interface Props {
  media: Media
  /**
   * Changes through the animation, without a render for each step. In VideoPlayer active stays
   * true until the fade has finished, so the buttons still work halfway.
   */
  opacity: Animated.Value
  /** False while it is hidden: then a tap there belongs to the video. */
  active: boolean
  onSpeed(): void
  /** For a video within a page, which can fill the screen. */
  fullScreen?: { isOn: boolean; onToggle(): void }
}

/**
 * The icon has no text, so the label is what a screen reader announces.
 */
const Button = ({ icon, label, onPress }: { icon: IconName; label: string; onPress(): void }) => (
  <Touchable style={styles.button} onPress={onPress} accessibilityLabel={label}>
    <Icon name={icon} size={24} color="#fff" />
  </Touchable>
)

/** The controls at the foot of a video. */
export function VideoBar({ media, opacity, active, onSpeed, fullScreen }: Props) {
  // This is the user's choice, not what the player is doing: a drag of the slider holds a video
  // without changing paused, so the icon doesn't flip meanwhile.
  const { paused, muted } = media
  const { left, right, bottom } = useSafeAreaInsets()
  // Compared with false on purpose: without the fullScreen prop the result is undefined, which
  // counts as filling the screen, and the bottom inset is kept.
  const isWithinPage = fullScreen?.isOn === false
  return (
    <Animated.View
      style={[
        styles.bar,
        { opacity, paddingLeft: left, paddingRight: right, paddingBottom: isWithinPage ? 0 : bottom },
        { pointerEvents: active ? 'auto' : 'none' },
      ]}
      aria-hidden={!active}
    >
      <View style={styles.extras}>
        <Button icon="speedometer-outline" label="Playback Speed" onPress={onSpeed} />
        <Button
          icon={muted ? 'volume-mute' : 'volume-high'}
          label={muted ? 'Unmute' : 'Mute'}
          onPress={() => media.setMuted(!muted)}
        />
        {fullScreen && (
          <Button
            icon={fullScreen.isOn ? 'contract' : 'expand'}
            label={fullScreen.isOn ? 'Leave full screen' : 'Full screen'}
            onPress={fullScreen.onToggle}
          />
        )}
      </View>
      <View style={styles.row}>
        <Button icon={paused ? 'play' : 'pause'} label={paused ? 'Play' : 'Pause'} onPress={media.toggle} />
        <TimeText>{secondsToTime(Math.floor(media.elapsed))}</TimeText>
        <SeekBar media={media} colors={['#e50914', '#fff', '#fff']} />
        <TimeText>{getVideoTimeString(media.duration)}</TimeText>
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  extras: { flexDirection: 'row', justifyContent: 'flex-end', paddingRight: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingRight: 16, paddingBottom: 8 },
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
