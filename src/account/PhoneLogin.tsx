/*
 * Signs in with a phone number and a password, and decides where the back key leads from the
 * sign-in pages. As with any login here, the form checks the input, useLogin runs the request and
 * LoginForm draws the page. The back handler also serves while other pages lie above this one, so
 * it looks at the page in front before it acts.
 */
import { useRef } from 'react'
import type { TextInput } from 'react-native'
import { signInWithPhoneNumberApi } from '@/api/account'
import { useForm } from '@/ui/form/useForm'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useMoves } from '@/ui/navigation/useMoves'
import { emptyPhone, internationalPhone } from '@/ui/phone/phone'
import { PhoneField } from '@/ui/phone/PhoneField'
import { LoginForm } from './LoginForm'
import { phoneLoginChecks } from './loginRules'
import { readPassword } from './newPassword'
import { useLogin } from './useLogin'
import { VisitorField } from './VisitorField'

/** From these the back key leads to the start page. Whatever else lies above, such as a course or the terms, only closes. */
const signInPages = ['PhoneLogin', 'LoginPage', 'ForgotPassword', 'ChooseAccount']

export function PhoneLogin({ navigation, route }: ScreenProps<'PhoneLogin'>) {
  const moves = useMoves()
  const { values, messages, ...form } = useForm(
    () => ({ phone: emptyPhone(), password: '' }),
    phoneLoginChecks,
    { isLight: true, read: readPassword },
  )
  const password = useRef<TextInput>(null)
  const { busy, login } = useLogin(moves, route.params, 'phone', form.say)
  useBack(
    () => {
      // The last route is the page in front. With LoginPage there, back goes to StartPage; with
      // Signup there, false leaves the key to its usual effect.
      const inFront = navigation.getState().routes.at(-1)?.name ?? ''
      if (!signInPages.includes(inFront)) return false
      moves.goTo('StartPage')
      return true
    },
    { beneath: true },
  )

  const send = () => {
    const typed = form.check()
    if (!typed) return
    // The number is put into its international form only for the request; the field keeps what was
    // typed.
    login(() =>
      signInWithPhoneNumberApi({ phone: internationalPhone(typed.phone), password: typed.password }),
    )
  }

  return (
    <LoginForm
      password={{
        ref: password,
        value: values.password,
        message: messages.password,
        // Changes the password alone, so the phone number stays as it is.
        onChange: (typed) => form.set({ password: typed }),
      }}
      busy={busy}
      onSend={send}
      onHelp={() => moves.goTo('ForgotPassword')}
    >
      <VisitorField message={messages.phone}>
        <PhoneField
          value={values.phone}
          onChange={(phone) => form.set({ phone })}
          onNext={() => password.current?.focus()}
        />
      </VisitorField>
    </LoginForm>
  )
}
