/*
 * Shows the tabbed pages at the top, at the top with extra tabs, and at the bottom.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { Button } from '@/ui/Button'
import { text } from '@/ui/design'
import { TabPages, type Tab } from '@/ui/TabPages'

/**
 * Returns a draw function, so the text is rendered only when a tab is drawn.
 */
const page = (name: string) => () => <Text style={[text.body, { padding: 24 }]}>{name}</Text>

const tabs: Tab[] = [
  { route: 'Students', label: 'Students', icon: ['people', 'people-outline'], draw: page('Students') },
  {
    route: 'Requests',
    label: 'Requests',
    // A function and not a number; three digits try out the badge's width.
    badge: () => 120,
    icon: ['mail', 'mail-outline'],
    draw: page('Requests'),
  },
  { route: 'Hidden', label: 'Hidden', when: false, draw: page('Hidden') },
  { route: 'Calendar', label: 'Calendar', icon: ['calendar', 'calendar-outline'], draw: page('Calendar') },
]
const more = ['Tutors', 'Payments'].map((name): Tab => ({ route: name, label: name, draw: page(name) }))

const kinds = {
  top: <TabPages place="top" tabs={tabs} first="Requests" />,
  'top, many': <TabPages place="top" tabs={[...tabs, ...more]} />,
  bottom: <TabPages place="bottom" tabs={tabs} />,
}

/**
 * The wrapper is keyed by the chosen kind. All three variants are the same component in the same
 * place, so without the key React would keep the selected tab and other state when switching.
 */
export function Tabs() {
  const [kind, setKind] = useState<keyof typeof kinds>('top')
  return (
    <View style={{ flex: 1 }}>
      <View style={{ flexDirection: 'row' }}>
        {(Object.keys(kinds) as (keyof typeof kinds)[]).map((name) => (
          <Button key={name} small kind="plain" title={name} onPress={() => setKind(name)} />
        ))}
      </View>
      <View key={kind} style={{ flex: 1 }}>
        {kinds[kind]}
      </View>
    </View>
  )
}
