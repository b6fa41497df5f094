/*
 * Signs in with an e-mail address and a password. The form holds and checks what is typed,
 * useLogin runs the request and gets form.say for messages, and LoginForm draws the page with the
 * address field passed in as its child.
 */
import { useRef } from 'react'
import type { TextInput } from 'react-native'
import { signInWithEmailApi } from '@/api/account'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useMoves } from '@/ui/navigation/useMoves'
import { LoginForm } from './LoginForm'
import { emailLoginChecks, type EmailLogin } from './loginRules'
import { readPassword } from './newPassword'
import { useLogin } from './useLogin'
import { VisitorField } from './VisitorField'

/**
 * Serves both as the starting values and to clear the form in help.
 */
const empty: EmailLogin = { username: '', password: '' }

export function LoginPage({ route }: ScreenProps<'LoginPage'>) {
  const moves = useMoves()
  const { values, messages, ...form } = useForm(empty, emailLoginChecks, {
    isLight: true,
    read: readPassword,
  })
  const password = useRef<TextInput>(null)
  const { busy, login } = useLogin(moves, route.params, 'username', form.say)

  const send = () => {
    const typed = form.check()
    // The request is passed as a function, so it starts only when login calls it, and not at all
    // if the check fails.
    if (typed) login(() => signInWithEmailApi(typed))
  }
  const help = () => {
    // Both fields are cleared, so whoever comes back from there starts afresh.
    moves.goTo('ForgotPassword')
    form.set(empty)
  }

  return (
    <LoginForm
      password={{
        ref: password,
        value: values.password,
        message: messages.password,
        // Sets the password alone; the address keeps its value.
        onChange: (typed) => form.set({ password: typed }),
      }}
      busy={busy}
      onSend={send}
      onHelp={help}
    >
      <VisitorField message={messages.username}>
        <FormField
          placeholder="Email"
          keyboard="email"
          value={values.username}
          onChange={(username) => form.set({ username: username.trim() })}
          onNext={() => password.current?.focus()}
        />
      </VisitorField>
    </LoginForm>
  )
}
