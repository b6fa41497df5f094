import { useRef, useState } from 'react'
import { asFailure, somethingWrong } from '@/core/services/failure'
import { showToast } from '@/core/common/toast'
import type { OtpKey } from './OtpKeyboard'

const length = 6

export const isWrongCode = (error: unknown) =>
  !!asFailure(error).message?.toLowerCase().includes('invalid otp')

interface Options {
  onSubmit(code: string): void
  onCancel(): void
  /** Asks for another code. Gives what is then said. */
  onResend(): Promise<string | undefined>
}

/** The digits of a one-time code: the sixth submits it, further ones are ignored until one is taken away. */
export function useOtpEntry({ onSubmit, onCancel, onResend }: Options) {
  const [digits, show] = useState<readonly number[]>([])
  const [message, say] = useState('')
  const [resending, setResending] = useState(false)
  const isAsking = useRef(false)
  // Quick presses come before the next drawing.
  const held = useRef(digits)
  const put = (next: readonly number[]) => {
    held.current = next
    show(next)
    say('')
  }
  return {
    digits,
    message,
    say,
    clear: () => put([]),
    code: () => held.current.join(''),
    press(key: OtpKey) {
      const now = held.current
      if (key === 'cancel') {
        put([])
        onCancel()
      } else if (key === 'onbackspace') put(now.slice(0, -1))
      else if (now.length < length) {
        put([...now, key])
        if (now.length + 1 === length) onSubmit([...now, key].join(''))
      }
    },
    resending,
    /** Only the last code holds, so the next one is asked for when this one has been answered. */
    async resend() {
      if (isAsking.current) return
      isAsking.current = true
      setResending(true)
      const said = await onResend().catch(() => somethingWrong)
      isAsking.current = false
      setResending(false)
      if (said) showToast(said, true)
    },
    /** A wrong code keeps its digits; after any other failure the user types it anew. */
    refused(error: unknown) {
      if (isWrongCode(error)) say('Invalid OTP')
      else {
        put([])
        showToast(somethingWrong, true) // the keypad is at the foot
      }
    },
  }
}
export type OtpEntry = ReturnType<typeof useOtpEntry>
