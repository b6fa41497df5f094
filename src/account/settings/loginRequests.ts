/*
 * Holds the rules for a new login address or number and packs the requests for it into one object,
 * so that the page can send and save without knowing the kind. The message functions come first:
 * they return undefined when the entry is fit to be sent, and the builders do no checks of their
 * own.
 */
import {
  getLoginEmailUpdateOtp,
  getLoginPhoneUpdateOtp,
  updateLoginEmailApi,
  updateLoginPhoneApi,
} from '@/api/loginChange'
import { smsNumberMessage } from '@/account/smsRule'
import type { UserRecord } from '@/records/user'
import { patterns } from '@/ui/form/patterns'
import { internationalPhone, prefixOf, type Phone } from '@/ui/phone/phone'

/** An address or a number that becomes part of the login. */
export interface NewLogin {
  sendCode(): Promise<{ message?: string } | null>
  save(otp: string): Promise<unknown>
  /** What changes in the user's record. */
  change: Partial<UserRecord>
  shown: string
  updated: string
}

/**
 * The order decides which message shows: empty, then unchanged, then malformed.
 */
export function emailMessage(typed: string, current: UserRecord): string | undefined {
  const email = typed.trim()
  if (!email) return 'Email required'
  if (email === current.username) return 'New email must be different from the current email'
  return patterns.email.test(email) ? undefined : 'Enter a valid email address'
}

export function phoneMessage(phone: Phone, current: UserRecord): string | undefined {
  if (!phone.number.trim()) return 'Enter a valid phone number'
  // Compared in the same international form that newPhone puts into the record, so prefix and
  // number both count.
  if (internationalPhone(phone) === current.phone) {
    return 'New phone number must be different from the current phone number'
  }
  // "555-0100" and "555.0100" are both refused here, before the rule for text messages is asked.
  if (/[.-]/.test(phone.number)) return 'Enter a valid phone number'
  return smsNumberMessage(phone)
}

export function newEmail(typed: string): NewLogin {
  const mail = typed.trim()
  return {
    sendCode: () => getLoginEmailUpdateOtp(mail),
    save: (otp) => updateLoginEmailApi({ mail, otp }),
    change: { username: mail },
    shown: typed,
    updated: 'Email updated successfully',
  }
}

export function newPhone(typed: Phone): NewLogin {
  // The requests take prefix and number apart, whereas the user's record holds them joined.
  const phone = { countryCode: prefixOf(typed), phone: typed.number.trim() }
  return {
    sendCode: () => getLoginPhoneUpdateOtp(phone),
    save: (otp) => updateLoginPhoneApi({ otp, phone }),
    change: { phone: internationalPhone(typed) },
    shown: typed.number,
    updated: 'Phone number updated successfully',
  }
}
