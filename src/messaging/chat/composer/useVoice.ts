import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { somethingWrong, asFailure } from '@/core/services/failure'
import { getReplyTo, replyTo } from '@/core/chat/messageSelection'
import { upload } from '@/core/services/upload'
import { onNewUser, sessionNumber } from '@/core/user/session'
import { failuresSoFar, forgetFailures, showFailure, showToast, showUnsent } from '@/core/common/toast'
import { useChat } from '@/messaging/chat/context'
import { files } from '@/platform/files'
import { openAppSettings } from '@/platform/openAddress'
import { isMicrophoneAllowed, requestMicrophone } from '@/platform/recorder'
import type { FormField } from '@/platform/form/types'
import type { ChatMessageRecord } from '@/records/chat'
import { useAsk } from '@/ui/ask'
import { sendOnce } from '@/ui/chat/sendOnce'
import { PipModule } from '@/ui/media/PipModule'
import { audioRecordObservables } from '@/ui/recorder/audioRecordObservables'
import type { RecordedMessageRecord } from '@/ui/recorder/recordedAudio'

/** `recording` while the button is held, `ending` until the file is there. */
type Step = 'none' | 'recording' | 'ending' | 'recorded'

/** What was not sent and waits for the next visit to its chat. */
const unsent = new Map<string, RecordedMessageRecord>()
onNewUser(() => unsent.clear())

/** A voice message, from the long press on the microphone until it is sent or thrown away. */
export function useVoice() {
  const { chat, service } = useChat()
  const name = `${chat.kind}/${chat.id}`
  const [audioFile, setAudioFile] = useState(() => unsent.get(name))
  const [step, setStep] = useState<Step>(audioFile ? 'recorded' : 'none')
  const [sending, setSending] = useState(0)
  const isHeld = useRef(false)
  const isBusy = useRef(false)
  const isOpen = useRef(false)
  const ask = useAsk()
  const waiting = useRef(audioFile)
  useLayoutEffect(() => void (waiting.current = step === 'recorded' ? audioFile : undefined))
  useEffect(() => {
    const session = sessionNumber
    isOpen.current = true
    unsent.delete(name)
    return () => {
      isOpen.current = false
      if (waiting.current && session === sessionNumber) unsent.set(name, waiting.current)
    }
  }, [name])
  useEffect(() => {
    isBusy.current = step !== 'none'
    // Released before the recorder was there to hear of it.
    if (step === 'recording' && !isHeld.current) end()
  }, [step])

  const go = (next: Step, file?: RecordedMessageRecord) => {
    setStep(next)
    setAudioFile(file)
  }

  function end() {
    setStep('ending')
    audioRecordObservables.triggerStopAudioRecordingObservable(true)
  }

  async function onStartVoiceRecording() {
    void PipModule.closePipVideoPlayerActivity()
    if (await isMicrophoneAllowed()) {
      // Released in the meantime: nobody would end the recording.
      if (isHeld.current) go('recording')
      return
    }
    if (await requestMicrophone()) return
    const toSettings = await ask({
      title: 'Permission Required',
      text: 'Please grant microphone permission to send audio messages.',
      icon: 'mic-off-outline',
      yes: 'Go to settings',
      no: 'Cancel',
    })
    if (toSettings) openAppSettings().catch(() => showToast('Cannot open settings'))
  }

  async function onPressSendAudioMsg() {
    if (!audioFile) return
    const session = sessionNumber
    const failures = failuresSoFar()
    const answered = getReplyTo(chat)
    const fields: FormField[] = [
      { name: 'audio', file: { uri: audioFile.audioFile, name: 'test.mp3', type: 'audio/mp3' } },
      { name: 'duration', text: String(Math.floor(audioFile.duration)) },
      { name: 'description', text: '' },
      ...(answered ? [{ name: 'replyTo', text: String(answered.messageID ?? '') }] : []),
    ]
    go('none')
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
      void files.remove(audioFile.audioFile).catch(() => undefined)
    } catch (error) {
      if (session !== sessionNumber) return
      const { status, error: said } = asFailure(error)
      const why = (status && said) || somethingWrong
      if (isOpen.current) showFailure(why)
      else showUnsent('voice message', why)
      // It can be sent again: now, or at the next visit when something else has been begun.
      if (!isOpen.current || isBusy.current) return void unsent.set(name, audioFile)
      go('recorded', audioFile)
      if (answered && !getReplyTo(chat)) replyTo(answered, chat)
    } finally {
      setSending((now) => now - 1)
    }
  }

  function onDeleteRecordedFile() {
    if (!audioFile) return
    files.remove(audioFile.audioFile).then(
      () => go('none'),
      () => undefined,
    )
  }
  return {
    step,
    isSending: sending > 0,
    audioFile,
    press: {
      onPress: () => showToast('Hold to record, Release to send'),
      onPressIn: () => void (isHeld.current = true),
      onLongPress: () => void onStartVoiceRecording(),
      onPressOut() {
        isHeld.current = false
        if (step === 'recording') end()
      },
    },
    onRecordingCompleted: (file: RecordedMessageRecord) => go('recorded', file),
    onFailed() {
      showFailure(somethingWrong)
      go('none')
    },
    onPressSendAudioMsg,
    onDeleteRecordedFile,
  }
}
