import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { convertDuration } from '@/core/common/durations'
import { Audio } from '@/platform/audio'
import { keepAwake } from '@/platform/keepAwake'
import { BlinkAnimation } from '@/ui/BlinkAnimation'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { PlayButton } from '@/ui/media/PlayButton'
import { SeekBar } from '@/ui/media/SeekBar'
import { useMedia } from '@/ui/media/useMedia'
import { recordedAudio, type RecordedAudioRecord } from './recordedAudio'
import { RecordingAnimation } from './RecordingAnimation'
import { useRecording } from './useRecording'

interface Props {
  /** Whose recording it is: begins the file's name, and decides the form of its record. */
  screenName: string
  onRecordingCompleted(recorded: RecordedAudioRecord): void
  /** Nothing could be recorded. */
  onFailed(): void
  /** Shows this earlier recording instead of making one. */
  audioFile?: string
}

/**
 * Records from the moment it is shown until StopAudioRecording, and then plays what it has recorded.
 * The microphone must have been granted before.
 */
export function RecordeAudio({ screenName, onRecordingCompleted, onFailed, ...props }: Props) {
  const [had] = useState(props.audioFile)
  const { audioFile, isRecordingEnded, seconds, keep } = useRecording(screenName, had, onFailed)
  const media = useMedia({ uri: audioFile, autoplay: false })
  const { loading, duration, position, paused } = media
  useEffect(keepAwake, [])

  const told = useRef(had !== undefined)
  const onLoaded = useEffectEvent(() => {
    if (told.current || !audioFile) return
    told.current = true
    keep()
    onRecordingCompleted(recordedAudio(screenName, audioFile, duration))
  })
  useEffect(() => {
    if (!loading) onLoaded()
  }, [loading])

  const isPlaying = !paused || (position > 0 && !media.ended)
  const time = isPlaying || had !== undefined ? Math.floor(duration) - Math.floor(position) : seconds
  return (
    <View style={styles.row}>
      {audioFile && <Audio {...media.player} onFailed={() => told.current || onFailed()} />}
      {isRecordingEnded ? (
        <PlayButton media={media} onPress={media.toggle} color={colors.ink} />
      ) : (
        <BlinkAnimation duration={300} style={styles.sign}>
          <Icon name="mic" color={colors.danger} />
        </BlinkAnimation>
      )}
      {isRecordingEnded ? (
        <SeekBar
          // It stays at its start, and can't be moved, until the recording plays.
          media={isPlaying ? media : { ...media, duration: 0 }}
          colors={[colors.accent, colors.edge, colors.accent]}
        />
      ) : (
        <RecordingAnimation />
      )}
      <Text style={styles.time} accessibilityLabel={isRecordingEnded ? undefined : 'Recording'}>
        {convertDuration(Math.max(0, time))}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 46,
    paddingRight: space.m,
    borderRadius: radius.round,
    backgroundColor: colors.surface,
  },
  sign: { width: touch, alignItems: 'center' },
  time: {
    ...text.small,
    marginLeft: space.s,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: colors.ink,
  },
})
