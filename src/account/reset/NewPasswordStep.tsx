/*
 * Takes a new password twice and hands it on once the form's check has let it through. Both fields
 * write into one form, and the messages of its check appear at the field they concern. The
 * keyboard leads from the first field to the second and from there into the same function as the
 * button. The request itself belongs to the caller, who reports its progress through busy.
 */
import { useRef } from 'react'
import type { TextInput } from 'react-native'
import { newPasswordMessages, readPassword } from '@/account/newPassword'
import { PanelButton } from '@/account/PanelButton'
import { VisitorField } from '@/account/VisitorField'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { SendingContext } from '@/ui/typing'

/**
 * One test judges both fields, since a confirmation means nothing without the password beside it.
 */
const checks = [
  {
    test: ({ password, confirmation }: { password: string; confirmation: string }) =>
      newPasswordMessages(password, confirmation),
  },
]

export function NewPasswordStep({ busy, onContinue }: { busy: boolean; onContinue(password: string): void }) {
  const form = useForm({ password: '', confirmation: '' }, checks, {
    isLight: true,
    read: readPassword,
  })
  const confirmation = useRef<TextInput>(null)
  const go = () => {
    // Without values from the check nothing is handed on. The confirmation has done its work by
    // then, so the caller gets the password alone.
    const values = form.check()
    if (values) onContinue(values.password)
  }
  return (
    <SendingContext value={busy}>
      <VisitorField message={form.messages.password}>
        <FormField
          placeholder="Password"
          secret
          autoComplete="new-password"
          value={form.values.password}
          onChange={(password) => form.set({ password })}
          onNext={() => confirmation.current?.focus()}
        />
      </VisitorField>
      <VisitorField message={form.messages.confirmation}>
        <FormField
          ref={confirmation}
          placeholder="Confirm password"
          secret="always"
          autoComplete="new-password"
          value={form.values.confirmation}
          onChange={(typed) => form.set({ confirmation: typed })}
          returnKeyType="done"
          onNext={go}
        />
      </VisitorField>
      <PanelButton title="Reset Password" busy={busy} onPress={go} />
    </SendingContext>
  )
}
