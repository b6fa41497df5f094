/*
 * Lays the elapsed time and the whole length over the lower edge of a seek bar. Bar and labels
 * read the same media object, so a seek shows in both. The row of times lets touches through, so a
 * drag that begins on a label isn't caught by it.
 */
import type { ComponentProps } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { SeekBar } from './SeekBar'
import { getVideoTimeString, secondsToTime } from './times'

/** The slider of an audio bar, with the times under its ends. */
export function SoundPlace({ media, colors }: ComponentProps<typeof SeekBar>) {
  // The third colour given to the bar also paints both labels.
  const time = [styles.time, { color: colors[2] }]
  return (
    <View style={styles.place}>
      <SeekBar media={media} colors={colors} />
      <View style={styles.times}>
        <Text style={time} maxFontSizeMultiplier={1.2}>
          {secondsToTime(Math.floor(media.elapsed))}
        </Text>
        <Text style={time} maxFontSizeMultiplier={1.2}>
          {getVideoTimeString(media.duration)}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, flexShrink: 1, height: 45 },
  times: {
    position: 'absolute',
    left: 7,
    right: 7,
    bottom: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'none',
  },
  time: { fontSize: 11, lineHeight: 13, fontVariant: ['tabular-nums'] },
})
