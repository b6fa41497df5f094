/*
 * Leads through replacing a forgotten password: choose a way, enter the address, type the code,
 * set a new password. The step state decides what is drawn, and the identity found in the second
 * step carries the later requests. Each request first takes a check from place.hold and asks it
 * after waiting, so that an answer arriving after the user has moved away changes nothing on the
 * page. Going back therefore passes through backTo, which ends the validity of those checks.
 */
import { endToken } from '@/api/sessionTokens'
import { covered } from '@/core/services/covered'
import { useState } from 'react'
import { asFailure, saysOk, somethingWrong } from '@/core/services/failure'
import { showFailure } from '@/core/common/toast'
import { useAsk } from '@/ui/ask'
import { useBack } from '@/ui/navigation/back'
import { OtpBoxes } from '@/account/OtpBoxes'
import { OtpKeyboard } from '@/account/OtpKeyboard'
import { isWrongCode, useOtpEntry } from '@/account/useOtpEntry'
import { usePlace } from '@/account/usePlace'
import { VisitorPage } from '@/account/VisitorPage'
import type { Way } from '@/account/WaySheet'
import { useMoves } from '@/ui/navigation/useMoves'
import { AddressStep } from './AddressStep'
import type { Identity } from './identity'
import { NewPasswordStep } from './NewPasswordStep'
import { WayStep } from './WayStep'

/**
 * The steps follow in this order. Back or cancel leads from address to way and from code to
 * address, and a refused code leads from password to code.
 */
type Step = 'way' | 'address' | 'code' | 'password'

/** When only the answer gets lost, the new password opens the account already. */
const resetOnce = (who: Identity, code: string, password: string) =>
  who.reset(code, password).catch(async (error: unknown) => {
    // A refused reset is tried as a sign-in with the new password. If that works, the reset had
    // taken effect and counts as done; if it fails, the first error is passed on, so that reset
    // judges the refusal of the code and not that of the sign-in.
    const { auth } = await who.signIn(password).catch(() => Promise.reject(error))
    // The sign-in served as proof only; the user still goes to the login page afterwards.
    endToken(auth)
  })

/** A forgotten password is replaced after a code has proved whose account it is. */
export function ForgotPassword() {
  const moves = useMoves()
  const [step, setStep] = useState<Step>('way')
  const [way, setWay] = useState<Way>('email')
  const [identity, setIdentity] = useState<Identity>()
  const [codeWasSent, setCodeWasSent] = useState(false)
  const [busy, setBusy] = useState(false)
  const ask = useAsk()
  const place = usePlace()
  const backTo = (earlier: Step) => {
    // Must come with clearing busy: a pending find sees that its place was left and skips its own
    // setBusy(false), which would leave the button busy.
    place.left()
    setBusy(false)
    setStep(earlier)
  }
  const entry = useOtpEntry({
    onSubmit: (code) => void verify(code),
    onCancel: () => backTo('address'),
    onResend: async () => {
      // The identity is set before the code step opens, so it exists here. When sending fails,
      // sendCode throws and the success text is not returned.
      await sendCode(identity!)
      return 'OTP sent successfully'
    },
  })

  const sendCode = async (to: Identity) => {
    const reply = await to.sendCode()
    // An answer without the expected words counts as a failure, so neither the code step nor the
    // changed button appears unless sending was confirmed.
    if (!saysOk(reply, 'OTP sent successfully', 'contains')) throw asFailure(reply)
    setCodeWasSent(true)
  }

  const find = async (to: Identity) => {
    // Taken before the first wait, so that it stands for the place where the request began.
    const here = place.hold()
    let exists: boolean
    setBusy(true)
    try {
      exists = await to.exists()
      if (!here()) return
      if (exists) {
        await sendCode(to)
        if (!here()) return
        setIdentity(to)
        setStep('code')
      }
    } catch {
      // A failed lookup ends here and is not mistaken for an unknown account, which would offer a
      // sign-up.
      if (here()) showFailure(somethingWrong)
      return
    } finally {
      if (here()) setBusy(false)
    }
    // Only a definite "no such account" gets past this line; a found one has moved on to the code
    // step.
    if (exists) return
    const signUp = await ask({
      title: "Can't find account",
      text: `It looks like '${to.shown}' doesn't match an existing account. Please try again or create a new account.`,
      yes: 'Sign Up',
      no: 'Try Again',
      firm: true,
    })
    if (!signUp) return
    moves.close()
    moves.goTo('Signup', { signUpMode: way })
  }

  const verify = async (code: string) => {
    const here = place.hold()
    try {
      const reply = await covered(identity!.verify(code))
      if (!here()) return
      // A wrong code can come as an ordinary reply or as a thrown error; the first is shown
      // through say, the second through refused.
      if (saysOk(reply, 'OTP Verified', 'contains')) setStep('password')
      else entry.say(asFailure(reply).message ?? '')
    } catch (error) {
      if (here()) entry.refused(error)
    }
  }

  const reset = async (password: string) => {
    const here = place.hold()
    setBusy(true)
    try {
      // The code is sent again with the password, so entry must keep it after the code step is
      // done.
      await resetOnce(identity!, entry.code(), password)
      if (!here()) return
      moves.close()
      moves.goTo(way === 'email' ? 'LoginPage' : 'PhoneLogin')
    } catch (error) {
      // Somebody who has left still gets the toast, but the state of the page is not touched.
      if (!here()) return showFailure(somethingWrong)
      // Needed on failure only, since success closes the page.
      setBusy(false)
      // A code that ran out meanwhile is refused for good: another one can be asked for where it is typed.
      if (!isWrongCode(error)) return showFailure(somethingWrong)
      // Identity and entry live in this component, so the code step can open again without a new
      // lookup.
      setStep('code')
      entry.refused(error)
    }
  }

  const leave = async () => {
    const sure = await ask({
      title: 'Exit',
      text: 'Are you sure you want to cancel resetting your password?',
      tone: 'danger',
      yes: 'OK',
      no: 'CANCEL',
    })
    if (sure) moves.close()
  }
  // On the first step the handler returns false and does nothing itself. The address step goes one
  // back, while from the code step on leaving needs a confirmation.
  useBack(() => {
    if (step === 'way') return false
    if (step === 'address') backTo('way')
    else void leave()
    return true
  })

  // Holds the identity itself or a falsy value, hence the double negation where a boolean is
  // wanted. AddressStep is drawn in this state too, but hidden.
  const isCode = step === 'code' && identity
  return (
    <VisitorPage
      heading={step === 'password' ? 'Reset Password' : 'Forgot Password'}
      compact={!!isCode}
      footer={isCode && <OtpKeyboard onNumberPressed={entry.press} />}
    >
      {step === 'way' && (
        <WayStep
          onPick={(picked) => {
            setWay(picked)
            setStep('address')
          }}
        />
      )}
      {(step === 'address' || isCode) && (
        <AddressStep
          key={way}
          hidden={!!isCode}
          way={way}
          button={codeWasSent ? 'Verify OTP' : 'Get OTP'}
          busy={busy}
          onContinue={(to) => void find(to)}
        />
      )}
      {isCode && <OtpBoxes dark sentTo={identity.shown} entry={entry} />}
      {step === 'password' && <NewPasswordStep busy={busy} onContinue={(password) => void reset(password)} />}
    </VisitorPage>
  )
}
