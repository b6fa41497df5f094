/*
 * Runs one recording for a form, from the moment it is shown until the file is handed over or
 * thrown away. Stopping goes through a signal: the recording hook inside RecordeAudio hears it,
 * the finished file is loaded there, and only then does it come back here as `recorded`. From that
 * moment this component owns the file, and it must either pass it on or remove it when it
 * unmounts.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { somethingWrong } from '@/core/services/failure'
import { showFailure } from '@/core/common/toast'
import { files } from '@/platform/files'
import type { PickedFileRecord } from '@/records/common'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, space, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { useBack } from '@/ui/navigation/back'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { Touchable } from '@/ui/Touchable'
import { audioRecordObservables } from './audioRecordObservables'
import { RecordeAudio } from './RecordeAudio'
import type { RecordedAudioRecord, RecordedFileRecord } from './recordedAudio'

interface Props {
  /** Begins the file's name. */
  screenName: string
  onRecorded(file: PickedFileRecord): void
  onClose(): void
  /** The form can't wait: it gets what is recorded so far. */
  isUrgent?: boolean
}

/** Records a sound for a form: it runs as soon as it is shown, and the form gets it or it is thrown away. */
export function VoiceRecorder({ screenName, onRecorded, onClose, isUrgent = false }: Props) {
  // Set once the file has been loaded, which is later than the stop; until then `isEnding` alone
  // shows that the stop was asked for.
  const [recorded, setRecorded] = useState<RecordedFileRecord>()
  const [isEnding, setIsEnding] = useState(false)
  useUnsavedWork(true)
  const end = () => {
    setIsEnding(true)
    audioRecordObservables.triggerStopAudioRecordingObservable()
  }
  // The first press of the back key only ends the recording.
  useBack(() => {
    // With a file at hand the press is not held back. While the file is still being made, it is
    // swallowed without a second stop.
    if (recorded) return false
    if (!isEnding) end()
    return true
  })
  // Closed in any way, an unused recording leaves nothing behind.
  const unused = useRef<string>(undefined)
  // The empty dependency list makes this run at unmount only. Before a file has arrived the ref is
  // empty, and the recording hook removes its own file.
  useEffect(
    () => () => {
      if (unused.current) files.remove(unused.current).catch(() => undefined)
    },
    [],
  )

  const onRecordingCompleted = (file: RecordedAudioRecord) => {
    // Only the picked-file form has `name`; what recordedAudio makes for 'messages' is passed
    // over.
    if (!('name' in file)) return
    // The recording was marked as kept just before this call, so its hook won't delete the file
    // any more.
    unused.current = file.uri
    setRecorded(file)
  }
  const use = () => {
    if (!recorded) return
    // Must come before onClose: the cleanup at unmount would otherwise delete the file that the
    // form has just got.
    unused.current = undefined
    // Here `size` holds seconds, not bytes, so the form doesn't get it.
    const { size: _seconds, ...file } = recorded
    onRecorded(file)
    onClose()
  }
  const hurry = useEffectEvent(() => {
    if (recorded) use()
    else if (!isEnding) end()
  })
  // Works in two rounds: the first ends the recording, and when `recorded` arrives the effect runs
  // again and hands it over.
  useEffect(() => {
    if (isUrgent) queueMicrotask(() => hurry())
  }, [isUrgent, recorded])
  return (
    <View style={styles.row}>
      {(recorded || isEnding) && (
        <Round icon="trash" label="Delete" color={colors.danger} onPress={onClose} />
      )}
      <RecordeAudio
        screenName={screenName}
        onRecordingCompleted={onRecordingCompleted}
        onFailed={() => {
          showFailure(somethingWrong)
          onClose()
        }}
      />
      {recorded ? (
        <Round icon="checkmark" label="Attach" color={colors.primary} onPress={use} />
      ) : isEnding ? (
        <CircularLoader style={styles.round} />
      ) : (
        <Round icon="stop" label="Stop" color={colors.danger} onPress={end} />
      )}
    </View>
  )
}

interface RoundProps {
  icon: IconName
  label: string
  color: string
  onPress(): void
}

const Round = ({ icon, label, color, onPress }: RoundProps) => (
  <Touchable style={[styles.round, { backgroundColor: color }]} onPress={onPress} accessibilityLabel={label}>
    <Icon name={icon} size={22} color="#fff" />
  </Touchable>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.s,
    borderRadius: 30,
    backgroundColor: colors.ground,
  },
  round: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
  },
})
