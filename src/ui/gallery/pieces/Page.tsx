import { Text, View } from 'react-native'
import { Button } from '@/ui/Button'
import { text } from '@/ui/design'
import { required } from '@/ui/form/patterns'
import { useAnchors } from '@/ui/form/useAnchors'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Screen } from '@/ui/Screen'

/** A form as pages build it: sections that a failed check scrolls to, and a button above the keyboard. */
export function Page() {
  const anchors = useAnchors()
  const form = useForm(
    { name: '', street: '', town: '' },
    [
      { test: (v) => required(v, { name: 'Name required' }), to: 'person' },
      { test: (v) => required(v, { street: 'Street required', town: 'Town required' }), to: 'address' },
    ],
    anchors.scrollTo,
  )
  return (
    <Screen
      scroll
      scrollRef={anchors.scroll}
      refresh={{ refreshing: false, onRefresh: () => undefined }}
      footer={<Button title="Save" onPress={() => form.check()} />}
    >
      <View {...anchors.at('person')} style={{ gap: 16 }}>
        <Text style={text.heading}>Person</Text>
        <FormField label="Name" {...form.field('name')} />
        <FormField label="About" lines={12} value="" onChange={() => undefined} />
      </View>
      <View {...anchors.at('address')} style={{ gap: 16 }}>
        <Text style={text.heading}>Address</Text>
        <FormField label="Street" {...form.field('street')} />
        <FormField label="Town" {...form.field('town')} />
      </View>
    </Screen>
  )
}
