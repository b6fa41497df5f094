/*
 * Takes one e-mail address, stores it and announces the stored record, which the contact details
 * merge into their list. Saving runs from the form's check through useAction and the maker, and
 * then closes the screen.
 */
import { addEmailApi, getUserContactsApi } from '@/api/contactDetails'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { patterns } from '@/ui/form/patterns'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Screen } from '@/ui/Screen'
import { useMoves } from '@/ui/navigation/useMoves'

/**
 * Kept outside the component, so the form gets the same array on every render.
 */
const checks = [
  {
    test: ({ mail }: { mail: string }) =>
      patterns.email.test(mail) ? null : { mail: 'Enter a valid email id' },
  },
]

/** Another e-mail address at which the user can be reached. */
export function AddEmail() {
  const moves = useMoves()
  const form = useForm({ mail: '' }, checks)
  const once = useMaker()
  const saving = useAction(
    (typed: { mail: string }) =>
      once(addEmailApi(typed), {
        // Lets the maker look among the stored e-mails for the one just typed; a record without
        // emails counts as an empty list.
        list: async () => (await getUserContactsApi()).emails ?? [],
        find: (made) => made.find(({ contact }) => contact === typed.mail),
      }),
    {
      // Without a stored record nothing is announced.
      saved: (stored) => stored && pageObservable.triggerEmailObservable(stored),
      done: () => moves.close(),
    },
  )
  // check gives the values when they pass and something falsy when they don't, so an invalid
  // address never reaches the request.
  const save = () => {
    const valid = form.check()
    if (valid) saving.start(valid)
  }
  return (
    <Screen title="Add Email" scroll footer={<Button title="Save" busy={saving.busy} onPress={save} />}>
      <FormField
        label="Email"
        placeholder="Email"
        hint="Add your email"
        keyboard="email"
        returnKeyType="done"
        {...form.field('mail')}
      />
    </Screen>
  )
}
