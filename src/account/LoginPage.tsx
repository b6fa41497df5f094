import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { signInWithEmailApi } from '@/api/account'
import { somethingWrong } from '@/core/failure'
import { showToast } from '@/core/toast'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { goTo } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { emailLoginChecks, refusedLogin, type EmailLogin } from './loginRules'
import { PanelButton } from './PanelButton'
import { TextLink } from './TextLink'
import { useLogin } from './useLogin'
import { VisitorField } from './VisitorField'
import { VisitorPage } from './VisitorPage'
import { WaySheet } from './WaySheet'

const empty: EmailLogin = { username: '', password: '' }

export function LoginPage({ navigation, route }: ScreenProps<'LoginPage'>) {
  const form = useForm(empty, emailLoginChecks)
  const [signingUp, signUp] = useState(false)
  const password = useRef<TextInput>(null)
  const { busy, login } = useLogin(navigation, route.params, (error) => {
    const messages = refusedLogin(error, 'username')
    if (messages) form.say(messages)
    else showToast(somethingWrong)
  })

  const send = () => {
    const values = form.check()
    if (values) login(() => signInWithEmailApi(values))
  }
  const help = () => {
    goTo(navigation, 'ForgotPassword')
    form.set(empty)
  }

  return (
    <VisitorPage heading="SIGN IN">
      <VisitorField message={form.messages.username}>
        <FormField
          placeholder="Email"
          keyboard="email"
          value={form.values.username}
          onChange={(username) => form.set({ username: username.trim() })}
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
      <TextLink before="Forgot password?" title="Get Help" onPress={help} align="flex-end" />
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
