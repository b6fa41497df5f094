import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { somethingWrong, asFailure } from '@/core/services/failure'
import { getReplyTo, replyTo } from '@/core/chat/messageSelection'
import { upload } from '@/core/services/upload'
import { sessionNumber } from '@/core/user/session'
import { failuresSoFar, forgetFailures, showFailure, showToast, showUnsent } from '@/core/common/toast'
import { useChat } from '@/messaging/chat/context'
import { files } from '@/platform/files'
import { openAppSettings, settingsWarning } from '@/platform/openAddress'
import { isMicrophoneAllowed, requestMicrophone } from '@/platform/recorder'
import type { FormField } from '@/platform/form/types'
import type { ChatMessageRecord } from '@/records/chat'
import { useAsk } from '@/ui/ask'
import { sendOnce } from '@/ui/chat/sendOnce'
import { PipModule } from '@/ui/media/PipModule'
import { audioRecordObservables } from '@/ui/recorder/audioRecordObservables'
import type { RecordedMessageRecord } from '@/ui/recorder/recordedAudio'
import { useIsSettled } from '@/ui/useIsSettled'
import { hold, keepUnsent, takeUnsent, useRecorded, useUnsent } from './drafts'

/** So long nobody has written or recorded before a recording that couldn't be sent takes the place of the field. */
const pause = 500

/**
 * A voice message, from the long press on the microphone until it is sent or thrown away. `isWriting`: the field is
 * needed.
 */
export function useVoice(isWriting: boolean) {
  const { chat, service } = useChat()
  const recorded = useRecorded(chat)
  /** `recording` while the button is held, `ending` until the file is there. */
  const [making, setMaking] = useState<'recording' | 'ending'>()
  const step = making ?? (recorded ? 'recorded' : 'none')
  const [sending, setSending] = useState(0)
  const isHeld = useRef(false)
  const isOpen = useRef(false)
  const ask = useAsk()
  const isSettled = useIsSettled(recorded)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])
  useEffect(() => {
    // Released before the recorder was there to hear of it.
    if (making === 'recording' && !isHeld.current) end()
  }, [making])

  const isLeft = useUnsent(chat).length > 0
  const isWaited = isLeft && step === 'none' && !isWriting
  const bringBack = useEffectEvent(() => {
    const taken = isHeld.current ? undefined : takeUnsent(chat)
    if (taken?.answered) replyTo(taken.answered, chat)
  })
  useEffect(() => {
    if (!isWaited) return
    const timer = setInterval(bringBack, pause)
    return () => clearInterval(timer)
  }, [isWaited])

  function end() {
    setMaking('ending')
    audioRecordObservables.triggerStopAudioRecordingObservable(true)
  }

  async function onStartVoiceRecording() {
    void PipModule.closePipVideoPlayerActivity()
    if (await isMicrophoneAllowed()) {
      // Released in the meantime: nobody would end the recording.
      if (isHeld.current) setMaking('recording')
      return
    }
    if (await requestMicrophone()) return
    const toSettings = await ask({
      title: 'Permission Required',
      text: 'Please grant microphone permission to send audio messages.',
      more: settingsWarning,
      icon: 'mic-off-outline',
      yes: 'Go to settings',
      no: 'Cancel',
    })
    if (toSettings) openAppSettings().catch(() => showToast('Cannot open settings'))
  }

  async function onPressSendAudioMsg() {
    if (!recorded) return
    const { file } = recorded
    const session = sessionNumber
    const failures = failuresSoFar()
    const answered = getReplyTo(chat)
    const fields: FormField[] = [
      { name: 'audio', file: { uri: file.audioFile, name: 'test.mp3', type: 'audio/mp3' } },
      { name: 'duration', text: String(Math.floor(file.duration)) },
      { name: 'description', text: '' },
      ...(answered ? [{ name: 'replyTo', text: String(answered.messageID ?? '') }] : []),
    ]
    hold(chat)
    replyTo(undefined, chat)
    setSending((now) => now + 1)
    try {
      const message = { form: 'voice', caption: '', replyTo: answered?.messageID } as const
      const stored = await sendOnce(chat, message, () =>
        upload<ChatMessageRecord>(service.uploadUrl('voice'), fields),
      )
      forgetFailures(failures)
      if (stored) service.tell(stored)
      // The chat keeps a copy of its own.
      void files.remove(file.audioFile).catch(() => undefined)
    } catch (error) {
      if (session !== sessionNumber) return
      const { status, error: said } = asFailure(error)
      const why = (status && said) || somethingWrong
      if (isOpen.current) showFailure(why)
      else showUnsent('voice message', why)
      keepUnsent(chat, { file, answered })
    } finally {
      setSending((now) => now - 1)
    }
  }

  function onDeleteRecordedFile() {
    // A recording that came back may have slipped under a finger that meant the field.
    if (!recorded || !isSettled) return
    files.remove(recorded.file.audioFile).then(
      () => hold(chat),
      () => undefined,
    )
  }
  return {
    step,
    isSending: sending > 0,
    /** Something of it would be lost with the app. */
    isUnsaved: step !== 'none' || isLeft || sending > 0,
    audioFile: recorded?.file.audioFile,
    press: {
      onPress: () => showToast('Hold to record, Release to send'),
      onPressIn: () => void (isHeld.current = true),
      onLongPress: () => void onStartVoiceRecording(),
      onPressOut() {
        isHeld.current = false
        if (making === 'recording') end()
      },
    },
    onRecordingCompleted(file: RecordedMessageRecord) {
      setMaking(undefined)
      hold(chat, { file })
    },
    onFailed() {
      showFailure(somethingWrong)
      setMaking(undefined)
    },
    onPressSendAudioMsg,
    onDeleteRecordedFile,
  }
}
