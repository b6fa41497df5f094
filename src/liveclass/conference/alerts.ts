/*
 * Tells the user that the microphone or camera failed; the dialog's answer is ignored, so callers
 * carry on without waiting for it.
 */
import { confirm } from '@/ui/ask'

const tell = (title: string, text: string) => void confirm({ title, text, tone: 'danger', yes: 'Ok' })

export const showMicError = () =>
  tell(
    'Microphone Error',
    'Something went wrong while accessing your microphone. Please check app microphone permission',
  )
export const showCameraError = () =>
  tell('Camera Error', 'Something went wrong while accessing your camera. Please check app camera permission')
