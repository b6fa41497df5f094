import type { Messages } from '@/ui/form/useForm'
import { isPassword, tooShort } from './loginRules'

/** The messages under a new password and its confirmation, both without blanks at their ends; null when they pass. */
export function newPasswordMessages(password: string, confirmation: string): Messages | null {
  if (isPassword(password) && password === confirmation) return null
  return {
    password: password ? (isPassword(password) ? '' : tooShort) : 'Password required',
    confirmation:
      password === confirmation ? '' : confirmation ? 'Password does not match' : 'Confirm password required',
  }
}
