import { useEffect, useState } from 'react'
import { useHeld } from '@/core/hubs/hub'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { auth, user } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { useMe } from '@/core/user/me'
import { timeZone } from '@/platform/locale'
import { push } from '@/platform/push'
import { BottomSheet } from '@/ui/BottomSheet'
import { useMoves } from '@/ui/navigation/useMoves'
import { AddPhoneEmail } from './AddPhoneEmail'
import { canShowPhoneEmailAddAlert, isDue, missingLogin } from './loginPrompt'

/** What the home asks for once it stands: leave to notify, an address, a second way of signing in. */
export function HomePrompts() {
  const me = useMe()
  const moves = useMoves()
  const missing = missingLogin(me)
  // Unset until it has been asked: the address may load again, and nobody wants to close the sheet twice.
  const [asking, setAsking] = useState<boolean>()
  const known = useHeld(pageObservable.getAddressObservable)
  // Only what was there at the start counts: whoever gives an address later is about to pay, or on another page.
  const [address, setAddress] = useState(known)
  if (!address && known) setAddress(known)

  useEffect(() => {
    void push.askPermission()
  }, [])
  useEffect(() => {
    if (!address) return
    if (!canShowPhoneEmailAddAlert({ user, auth, timeZone: timeZone(), address })) return
    let open = true
    void storage.get('addPhoneEmailDialogShowTime').then((closed) => {
      if (open && isDue(closed, new Date())) setAsking((before) => before ?? true)
    })
    return () => void (open = false)
  }, [address])

  const close = () => {
    void storage.set('addPhoneEmailDialogShowTime', new Date().toISOString()).catch(() => undefined)
    setAsking(false)
  }
  if (!missing) return null
  return (
    <BottomSheet isVisible={!!asking} onForceCloseModal={() => setAsking(false)}>
      <AddPhoneEmail
        missing={missing}
        onCancelButtonPressed={close}
        onContinueButtonPressed={() => {
          close()
          moves.goTo('Settings', { isAlertClicked: true })
        }}
      />
    </BottomSheet>
  )
}
