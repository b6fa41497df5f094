import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { signInWithPhoneNumberApi } from '@/api/account'
import { somethingWrong } from '@/core/failure'
import { showToast } from '@/core/toast'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { useBack } from '@/ui/navigation/back'
import { goTo } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { emptyPhone, internationalPhone } from '@/ui/phone/phone'
import { PhoneField } from '@/ui/phone/PhoneField'
import { phoneLoginChecks, refusedLogin } from './loginRules'
import { PanelButton } from './PanelButton'
import { TextLink } from './TextLink'
import { useLogin } from './useLogin'
import { VisitorField } from './VisitorField'
import { VisitorPage } from './VisitorPage'
import { WaySheet } from './WaySheet'

export function PhoneLogin({ navigation, route }: ScreenProps<'PhoneLogin'>) {
  const form = useForm(() => ({ phone: emptyPhone(), password: '' }), phoneLoginChecks)
  const [signingUp, signUp] = useState(false)
  const password = useRef<TextInput>(null)
  const { busy, login } = useLogin(navigation, route.params, (error) => {
    const messages = refusedLogin(error, 'phone')
    if (messages) form.say(messages)
    else showToast(somethingWrong)
  })
  useBack(
    () => {
      goTo(navigation, 'StartPage')
      return true
    },
    { beneath: true },
  )

  const send = () => {
    const values = form.check()
    if (!values) return
    login(() =>
      signInWithPhoneNumberApi({ phone: internationalPhone(values.phone), password: values.password }),
    )
  }

  return (
    <VisitorPage heading="SIGN IN">
      <VisitorField message={form.messages.phone}>
        <PhoneField
          value={form.values.phone}
          onChange={(phone) => form.set({ phone })}
          onNext={() => password.current?.focus()}
        />
      </VisitorField>
      <VisitorField message={form.messages.password}>
        <FormField
          ref={password}
          placeholder="Password"
          secret
          autoComplete="current-password"
          value={form.values.password}
          onChange={(typed) => form.set({ password: typed.trim() })}
          returnKeyType="done"
          onNext={send}
        />
      </VisitorField>
      <TextLink
        before="Forgot password?"
        title="Get Help"
        onPress={() => goTo(navigation, 'ForgotPassword')}
        align="flex-end"
      />
      <PanelButton title="LOG IN" busy={busy} onPress={send} />
      <TextLink before="Don't have an account?" title="Sign Up" onPress={() => signUp(true)} />
      <WaySheet
        visible={signingUp}
        verb="Sign Up using"
        onClose={() => signUp(false)}
        onPick={(signUpMode) => {
          signUp(false)
          goTo(navigation, 'Signup', { signUpMode })
        }}
      />
    </VisitorPage>
  )
}
