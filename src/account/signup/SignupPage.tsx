/*
 * Takes a visitor from the sign-up form to a signed-in session. The form is checked, the server is
 * asked whether the account exists and a code is sent; from then on `account` holds the values it
 * was sent for, and the code boxes replace the form. The sixth digit runs signUp, which makes the
 * account, starts the session and opens the wanted page. Cancelling the code clears `account` and
 * brings the form back. While `blocked` is true a notice takes the place of both.
 */
import { covered } from '@/core/services/covered'
import { endToken } from '@/api/sessionTokens'
import { useRef, useState } from 'react'
import { Text } from 'react-native'
import { addUserIp } from '@/account/addUserIp'
import { openWanted, signedInPages } from '@/account/openWanted'
import { OtpBoxes } from '@/account/OtpBoxes'
import { OtpKeyboard } from '@/account/OtpKeyboard'
import { readPassword } from '@/account/newPassword'
import { isSignupDisabled, pageObservables } from '@/account/signupDisabled'
import { TextLink } from '@/account/TextLink'
import { tooManyMessages } from '@/account/smsRule'
import { useOtpEntry } from '@/account/useOtpEntry'
import { usePlace } from '@/account/usePlace'
import { VisitorPage } from '@/account/VisitorPage'
import { supportEmail } from '@/core/services/env'
import { asFailure, failureText } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { manifest } from '@/core/user/manifest'
import { startSession } from '@/core/user/session'
import { showFailure } from '@/core/common/toast'
import { openAddress } from '@/platform/openAddress'
import { useAsk } from '@/ui/ask'
import { text } from '@/ui/design'
import { useForm } from '@/ui/form/useForm'
import { useMoves } from '@/ui/navigation/useMoves'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { emptyPhone, internationalPhone } from '@/ui/phone/phone'
import { accountExists, createAccount, sendCode } from './requests'
import { SignupForm } from './SignupForm'
import { signupChecks, type NewAccount } from './signupRules'

const newAccount = (): NewAccount => ({
  firstName: '',
  lastName: '',
  email: '',
  phone: emptyPhone(),
  password: '',
  confirmation: '',
})

/** A new account, proved by a code and signed in at once. */
export function SignupPage({ route }: ScreenProps<'Signup'>) {
  const moves = useMoves()
  const { signUpMode: way, classroom, course, targetPage } = route.params
  // The function itself is handed over, so React calls it for the first value; later changes come
  // through the observable below.
  const [blocked, setBlocked] = useState(isSignupDisabled)
  useObservable(pageObservables.getSignupDisableObservable, setBlocked)
  // Whom the code was sent to; the form is shown until then.
  const [account, setAccount] = useState<NewAccount>()
  const [busy, setBusy] = useState(false)
  // A ref, because nothing drawn depends on it. It is not reset when the code entry is cancelled,
  // so it counts for as long as the page is mounted.
  const messagesSent = useRef(0)
  const ask = useAsk()
  const place = usePlace()
  const form = useForm(newAccount, signupChecks(way), {
    isLight: true,
    read: readPassword,
  })
  const entry = useOtpEntry({
    onSubmit: (code) => void signUp(code),
    onCancel: () => setAccount(undefined),
    onResend: async () => {
      // By phone the first code makes the count 1 and one resend makes it 2, so the next resend
      // stops here. By email the count stays 0 and resending goes on.
      if (messagesSent.current >= 2) return tooManyMessages
      // Success and failure both become the text that useOtpEntry shows. `account` is set by then,
      // since the code boxes are drawn only with it.
      return getOtp(account!).then(() => 'OTP resent successfully', failureText)
    },
  })

  const getOtp = async (to: NewAccount) => {
    await sendCode(way, to)
    // Counted after sendCode has succeeded, so a failed request uses up no try.
    if (way === 'phone') messagesSent.current++
  }

  const onContinuePressed = async () => {
    const typed = form.check()
    // Nothing goes out while a rule fails, and a second press during a request is dropped.
    if (!typed || busy) return
    // Taken before the wait: once the page is unmounted here() is false, and the answer about the
    // account is then ignored.
    const here = place.hold()
    setBusy(true)
    let exists: boolean
    try {
      exists = await accountExists(way, typed)
      if (!here()) return
    } catch (error) {
      if (!here()) return
      setBusy(false)
      // A message containing "Invalid", with that capital, is taken to mean the address and is
      // shown at its field. Other failures are shown as a general one.
      if (!asFailure(error).message?.includes('Invalid')) return showFailure(failureText(error))
      return form.say(way === 'email' ? { email: 'Invalid email' } : { phone: 'Invalid phone number' })
    }
    try {
      if (!exists) {
        await getOtp(typed)
        // Comes after the sending, so when no code could be sent the form stays on the screen.
        setAccount(typed)
      }
    } catch (error) {
      showFailure(failureText(error))
    } finally {
      // Ends before the question below, so waiting for the user's answer does not count as busy.
      setBusy(false)
    }
    if (!exists) return
    const signIn = await ask({
      text: `An account with this ${way === 'email' ? 'email' : 'number'} already exists. Do you want to Sign In?`,
      yes: 'Continue',
      no: 'Cancel',
    })
    if (signIn) moves.goTo(way === 'email' ? 'LoginPage' : 'PhoneLogin')
  }

  const signUp = async (code: string) => {
    // Started now and awaited only once the session has begun, so it runs alongside the requests
    // instead of after them.
    const pages = signedInPages()
    try {
      // A reply that `covered` hands to the callback starts no session here; its token is ended
      // instead.
      const reply = await covered(createAccount(way, account!, code), (late) => endToken(late.auth))
      // Without a session nothing further is opened.
      if (!(await startSession(reply))) return
      addUserIp(1)
    } catch (error) {
      // Only failures up to this point are treated as a refusal of the code; the steps after the
      // try come when the session already stands.
      return entry.refused(error)
    }
    await pages
    await openWanted({ id: classroom, kind: course, targetPage, isNew: true })
  }

  const leave = async () => {
    const sure = await ask({
      title: 'Exit',
      text: 'Are you sure you want to cancel signing up?',
      tone: 'danger',
      yes: 'Yes',
      no: 'No',
    })
    if (sure) moves.goTo('StartPage')
  }
  // Once a code has been sent, going back asks first; from the form it closes the page at once.
  useBack(() => {
    if (account) void leave()
    else moves.close()
    return true
  })

  // Stands after all the hooks, so their order stays the same when `blocked` changes while the
  // page is open.
  if (blocked) {
    return (
      <VisitorPage heading="SIGN UP">
        <Text style={[text.body, { color: '#fff' }]}>
          {`Due to increased demand, we have temporarily stopped ${manifest.appName} registration. If you are interested please contact us`}
        </Text>
        <TextLink
          title={supportEmail}
          align="flex-start"
          onPress={() => void openAddress(`mailto:${supportEmail}`).catch(() => undefined)}
        />
      </VisitorPage>
    )
  }
  if (!account) {
    return (
      <VisitorPage heading="SIGN UP" compact>
        <SignupForm
          way={way}
          form={form}
          busy={busy}
          onContinue={() => void onContinuePressed()}
          onSignIn={(by) => moves.goTo(by === 'email' ? 'LoginPage' : 'PhoneLogin')}
        />
      </VisitorPage>
    )
  }
  return (
    <VisitorPage heading="SIGN UP" compact footer={<OtpKeyboard onNumberPressed={entry.press} />}>
      <OtpBoxes
        dark
        sentTo={way === 'email' ? account.email : internationalPhone(account.phone)}
        entry={entry}
      />
      <TextLink
        before="By signing up, you agree to the app's"
        title="Terms and Policies"
        onPress={() => moves.goTo('PrivacyPolicy')}
      />
    </VisitorPage>
  )
}
