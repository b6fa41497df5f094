import type { Messages } from '@/ui/form/useForm'
import { isPassword, tooShort } from './loginRules'

/** The blanks around a password aren't part of it; those inside are. */
export const readPassword = <V extends { password: string; confirmation?: string }>(typed: V): V => ({
  ...typed,
  password: typed.password.trim(),
  ...(typed.confirmation !== undefined && { confirmation: typed.confirmation.trim() }),
})

/** The messages under a new password and its confirmation; null when they pass. */
export function newPasswordMessages(password: string, confirmation: string): Messages | null {
  if (isPassword(password) && password === confirmation) return null
  return {
    password: password ? (isPassword(password) ? '' : tooShort) : 'Password required',
    confirmation:
      password === confirmation ? '' : confirmation ? 'Password does not match' : 'Confirm password required',
  }
}
