/*
 * Builds a long form in two sections, with its Save button in the screen's footer. Pressing Save
 * runs the rules, and the fields show the outcome through the props that the form gives them.
 */
import { Text, View } from 'react-native'
import { Button } from '@/ui/Button'
import { text } from '@/ui/design'
import { required } from '@/ui/form/patterns'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Screen } from '@/ui/Screen'

/** A form as pages build it: messages that come into sight, and a button above the keyboard. */
export function Page() {
  // The rules are split like the page, the person first and the address second, so messages can
  // arise in both sections.
  const form = useForm({ name: '', street: '', town: '' }, [
    { test: (v) => required(v, { name: 'Name required' }) },
    { test: (v) => required(v, { street: 'Street required', town: 'Town required' }) },
  ])
  // The About field is fixed to an empty value and stays outside the form; its twelve lines push
  // the address down.
  return (
    <Screen
      scroll
      refresh={{ refreshing: false, onRefresh: () => undefined }}
      footer={<Button title="Save" onPress={() => form.check()} />}
    >
      <View style={{ gap: 16 }}>
        <Text style={text.heading}>Person</Text>
        <FormField label="Name" {...form.field('name')} />
        <FormField label="About" lines={12} value="" onChange={() => undefined} />
      </View>
      <View style={{ gap: 16 }}>
        <Text style={text.heading}>Address</Text>
        <FormField label="Street" {...form.field('street')} />
        <FormField label="Town" {...form.field('town')} />
      </View>
    </Screen>
  )
}
