/*
 * Checks a password change and gives the first objection, keyed by the field it belongs to, or
 * null when there is none.
 */
import type { Messages } from '@/ui/form/useForm'

export interface PasswordChange {
  current: string
  password: string
  confirmation: string
}

const short = 'Minimum 6 characters required'

export const currentMessage = (current: string): Messages | null =>
  !current ? { current: 'Enter your current password' } : current.length < 6 ? { current: short } : null

/** The first thing wrong with the new password. */
export function newMessage({ current, password, confirmation }: PasswordChange): Messages | null {
  if (!password) return { password: 'Type your new password' }
  if (password.length < 6) return { password: short }
  // Reached only with six or more characters. The comparison is exact, so "Secret1" after
  // "secret1" counts as different.
  if (password === current) return { password: 'New password must be different from the current password' }
  if (!confirmation) return { confirmation: 'Type your new password again' }
  if (confirmation.length < 6) return { confirmation: short }
  return confirmation === password ? null : { confirmation: 'Password mismatch' }
}
