/*
 * Draws the sign-in page around a first field that the caller supplies. The typed values, their
 * checks and the request stay with the caller, which gets each change and press through callbacks.
 * The only state here is whether the sheet with the ways to sign up is open.
 */
import { useState, type ReactNode, type Ref } from 'react'
import type { TextInput } from 'react-native'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import { PanelButton } from './PanelButton'
import { TextLink } from './TextLink'
import { VisitorField } from './VisitorField'
import { VisitorPage } from './VisitorPage'
import { WaySheet } from './WaySheet'

/**
 * The ref to the password comes from the caller, so that its own field can move the focus there.
 */
interface Props {
  /** The field for the address or the number. */
  children: ReactNode
  password: { ref: Ref<TextInput>; value: string; message?: string; onChange(password: string): void }
  busy: boolean
  onSend(): void
  onHelp(): void
}

/** What the logins by e-mail and by phone have in common. */
export function LoginForm({ children, password, busy, onSend, onHelp }: Props) {
  const moves = useMoves()
  const [signingUp, signUp] = useState(false)
  return (
    <VisitorPage heading="SIGN IN">
      {children}
      <VisitorField message={password.message}>
        <FormField
          ref={password.ref}
          placeholder="Password"
          secret
          autoComplete="current-password"
          value={password.value}
          onChange={password.onChange}
          returnKeyType="done"
          onNext={onSend}
        />
      </VisitorField>
      <TextLink before="Forgot password?" title="Get Help" onPress={onHelp} align="flex-end" />
      <PanelButton title="LOG IN" busy={busy} onPress={onSend} />
      <TextLink before="Don't have an account?" title="Sign Up" onPress={() => signUp(true)} />
      <WaySheet
        visible={signingUp}
        verb="Sign Up using"
        onClose={() => signUp(false)}
        onPick={(signUpMode) => {
          // Closed before moving on: this page may stay mounted beneath the next one, and the
          // sheet would still be open on return.
          signUp(false)
          moves.goTo('Signup', { signUpMode })
        }}
      />
    </VisitorPage>
  )
}
