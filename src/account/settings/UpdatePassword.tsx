/*
 * Changes the password of the signed-in user, who has to give the current one too. One press runs
 * through everything: the form's check, the server's check of the current password, the rules for
 * the new one and then the update. Messages about an entry go to its field, while failed requests
 * end in one toast. The fields open one after the other, as each needs text in the one before it.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, type TextInput } from 'react-native'
import { checkCurrentPasswordApi, updatePasswordApi } from '@/api/account'
import { auth } from '@/core/user/session'
import { showFailure, showToast } from '@/core/common/toast'
import { Button } from '@/ui/Button'
import { text } from '@/ui/design'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Screen } from '@/ui/Screen'
import { Sheet } from '@/ui/Sheet'
import { readPassword } from '@/account/newPassword'
import { TextLink } from '@/account/TextLink'
import { useMoves } from '@/ui/navigation/useMoves'
import { currentMessage, newMessage, type PasswordChange } from './passwordRules'

const failed = 'Somwthing went wrong, Try again later'
/**
 * Only the current password is tested by the form itself; the rules for the new one are applied
 * later through newMessage, when the current one is known to be right.
 */
const checks = [{ test: ({ current }: PasswordChange) => currentMessage(current) }]

/** The server confirms the current password before the new one is looked at. */
export function UpdatePassword() {
  const moves = useMoves()
  const form = useForm<PasswordChange>({ current: '', password: '', confirmation: '' }, checks, {
    read: readPassword,
  })
  const { values } = form
  const [busy, setBusy] = useState(false)
  const [forgotten, setForgotten] = useState(false)
  const password = useRef<TextInput>(null)
  const confirmation = useRef<TextInput>(null)

  const checkCurrentPassword = async () => {
    const typed = form.check()
    // A second press during a running request does nothing.
    if (!typed || busy) return
    setBusy(true)
    try {
      const { passwordExist } = await checkCurrentPasswordApi({ password: typed.current })
      // Returning from inside the try still runs the finally, so the button is freed here too.
      if (!passwordExist) return form.say({ current: 'You entered the wrong password' })
      // Gets all the typed values, and its result goes to form.say as it is, so its keys have to
      // be the form's field names.
      const wrong = newMessage(typed)
      if (wrong) return form.say(wrong)
      const change = { id: auth.id!, newPassword: typed.password, oldPassword: typed.current }
      await updatePasswordApi(change).catch(async (error: unknown) => {
        // When only the answer gets lost, the new one holds already.
        const now = await checkCurrentPasswordApi({ password: typed.password })
        if (!now.passwordExist) throw error
      })
      showToast('Password updated')
      // Reached only after a confirmed change; after a failure the page stays open with what was
      // typed.
      moves.close()
    } catch {
      showFailure(failed)
    } finally {
      setBusy(false)
    }
  }

  return (
    <Screen
      scroll
      footer={<Button title="Update Password" busy={busy} onPress={() => void checkCurrentPassword()} />}
    >
      <Text style={text.title} accessibilityRole="header">
        Change Password
      </Text>
      <Text style={text.small}>{"You can't use your current password as the new one"}</Text>
      <FormField
        label="Current password"
        secret
        autoComplete="current-password"
        {...form.field('current')}
        onNext={() => password.current?.focus()}
      />
      <FormField
        ref={password}
        label="New password"
        secret
        autoComplete="new-password"
        disabled={!values.current}
        {...form.field('password')}
        onNext={() => confirmation.current?.focus()}
      />
      <FormField
        ref={confirmation}
        label="Confirm password"
        secret
        autoComplete="new-password"
        disabled={!values.password}
        {...form.field('confirmation')}
        returnKeyType="done"
      />
      <TextLink dark={false} title="Forgotten your password?" onPress={() => setForgotten(true)} />
      <Sheet visible={forgotten} onClose={() => setForgotten(false)}>
        <Text style={text.body}>
          Please sign out and click on the <Text style={styles.strong}>forgot password</Text> option on the
          login screen to reset your password.
        </Text>
      </Sheet>
    </Screen>
  )
}

const styles = StyleSheet.create({ strong: { fontWeight: '600' } })
