import { useRef, useState } from 'react'
import { fileTypes } from '@/assessments/questions/fileTypes'
import { somethingWrong } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { getIsLiveClassCameraOff } from '@/core/live/liveClassroomData'
import { showFailure, showToast } from '@/core/common/toast'
import { files } from '@/platform/files'
import type { Id, PickedFileRecord } from '@/records/common'
import { refusalText } from '@/ui/files/pickRules'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { PipModule } from '@/ui/media/PipModule'
import { useMoves } from '@/ui/navigation/useMoves'
import { useMicrophone } from '@/ui/recorder/useMicrophone'
import { getAssessmentStudentCapturedImageObservable } from './capturedPhoto'

/** The ways in which files, photos and recordings come to the answer on the screen. */
export function useAnswerFiles(add: (file: PickedFileRecord) => void, classroomId?: Id) {
  const moves = useMoves()
  const mayRecord = useMicrophone()
  const [isRecording, setIsRecording] = useState(false)
  const [copying, setCopying] = useState(0)
  const picking = usePickFiles({
    types: fileTypes,
    many: true,
    refuse: (why, { name }) => showToast(refusalText(why, name)),
  })

  const copies = useRef<Promise<unknown>>(undefined)
  /** Ends when the recorder closes. */
  const recorder = useRef<{ closed: Promise<void>; close(): void }>(undefined)
  const [isUrgent, setIsUrgent] = useState(false)
  const attach = (picked: readonly PickedFileRecord[]) =>
    (copies.current = Promise.all([copies.current, copy(picked)]))
  /** The app has a copy of each, so that the answer is whole when it can only be sent after a restart. */
  async function copy(picked: readonly PickedFileRecord[]) {
    setCopying((count) => count + 1)
    for (const file of picked) {
      try {
        add({ ...(await files.hold(file)), fileCopyUri: undefined })
      } catch {
        showFailure(somethingWrong)
      }
    }
    setCopying((count) => count - 1)
  }
  useObservable(getAssessmentStudentCapturedImageObservable, (photo) => void attach([photo]))

  return {
    /** The question must stay until its files are there. */
    loading: picking.loading || copying > 0,
    isRecording,
    isUrgent,
    /** Waits for what was chosen and recorded so far: it belongs to the answer also when the time is up. */
    async attached() {
      if (recorder.current) setIsUrgent(true)
      await recorder.current?.closed
      await copies.current
    },
    pick: async () => attach(await picking.pick()),
    takePhoto() {
      if (!getIsLiveClassCameraOff()) return showToast('Camera is already in use')
      void PipModule.closePipVideoPlayerActivity()
      moves.push('CameraScreen', { classroomId, from: 'assessment', messageOfaChat: false })
    },
    async record() {
      if (!(await mayRecord())) return
      let close = () => {}
      const closed = new Promise<void>((resolve) => (close = resolve))
      recorder.current = { closed, close }
      setIsRecording(true)
    },
    closeRecorder() {
      recorder.current?.close()
      recorder.current = undefined
      setIsUrgent(false)
      setIsRecording(false)
    },
    /** A recording is the app's own already, but an update of the app can move it. */
    recorded(recording: PickedFileRecord) {
      const hold = async () => {
        const before = { ...recording, fileCopyUri: undefined }
        const held = await files.hold(before).catch(() => before)
        add(held)
        if (held !== before) await files.remove(recording.uri).catch(() => undefined)
      }
      copies.current = Promise.all([copies.current, hold()])
    },
  }
}

export type AnswerFiles = ReturnType<typeof useAnswerFiles>
