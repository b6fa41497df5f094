/*
 * Lays two round tap areas over a video and sorts each tap into showing the controls, seeking or
 * neither. A tap goes to `tapped` with the series of its own side, and the answer is stored for
 * the next tap. A seek publishes its gathered seconds through the hub, where the `SeekSide` of
 * that direction picks them up, and then asks the parent to move the video. Presses on the band
 * between the circles skip all this and toggle the controls at once.
 */
import { useRef } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { SeekSide } from './SeekSide'
import { tapped, type TapSeries } from './tapSeries'
import { videoPlayerObservables as hub } from './videoPlayerObservables'

type Direction = 'backward' | 'forward'

interface Props {
  videoHeight: number
  videoDuration: number
  currentTime: number
  showHideControls(): void
  /** Moves the video by ten seconds. */
  onForwardBackwardSeek(direction: Direction): void
}

/** Lies over a video: a tap shows or hides its controls, quick taps at one side seek. */
export function ForwardBackwardControls(props: Props) {
  const { videoHeight, videoDuration, currentTime, showHideControls, onForwardBackwardSeek } = props
  const { width, height } = useWindowDimensions()
  // In portrait 400 wide each circle is 160, which leaves 80 between them for the band; in
  // landscape 900 wide each is 300, which leaves another 300.
  const size = width / (width < height ? 2.5 : 3)
  // A ref, so that a series outlives renders without causing one. Each side has its own, and taps
  // on the left never count towards the right.
  const series = useRef<Record<Direction, TapSeries>>({
    backward: { gathered: 0 },
    forward: { gathered: 0 },
  })

  const tap = (direction: Direction) => {
    const isBack = direction === 'backward'
    const hasRoom = isBack ? currentTime > 0 : currentTime < videoDuration
    const { does, ...next } = tapped(series.current[direction], Date.now(), hasRoom)
    series.current[direction] = next
    if (does === 'toggle') showHideControls()
    if (does === 'seek') {
      if (isBack) hub.triggerPlayerBackwardSeekTimeTimeObservable(next.gathered)
      else hub.triggerPlayerForwardSeekTimeObservable(next.gathered)
      onForwardBackwardSeek(direction)
    }
    // Sent for every tap, whatever `tapped` answered: `SeekSide` judges by the time between
    // signals whether to flash.
    if (isBack) hub.triggerShowRippleBackwardObservable(true)
    else hub.triggerShowRippleForwardObservable(true)
  }

  return (
    <View style={styles.centre}>
      <Pressable
        style={[styles.band, { height: videoHeight }]}
        onPress={showHideControls}
        accessible={false}
        focusable={false}
        testID="seek-band"
      >
        <SeekSide
          size={size}
          icon="play-back"
          seconds={hub.getPlayerBackwardSeekTimeTimeObservable}
          ripple={hub.getShowRippleBackwardbservable}
          onPress={() => tap('backward')}
          testID="backward"
        />
        <SeekSide
          size={size}
          icon="play-forward"
          seconds={hub.getPlayerForwardSeekTimeObservable}
          ripple={hub.getShowRippleForwardbservable}
          onPress={() => tap('forward')}
          testID="forward"
        />
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'box-none' },
  band: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
