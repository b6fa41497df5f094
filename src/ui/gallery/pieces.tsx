/*
 * Puts the sample groups behind a row of names and shows one group at a time. The chosen name is
 * the only state: it marks the name in the row and selects the component drawn below. The header
 * carries a button and a menu that answer with toasts.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { showToast } from '@/core/common/toast'
import { colors, radius, space } from '@/ui/design'
import { HeaderButton } from '@/ui/HeaderButton'
import { Menu } from '@/ui/Menu'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { Buttons } from './pieces/Buttons'
import { Dialogs } from './pieces/Dialogs'
import { Fields } from './pieces/Fields'
import { Lists } from './pieces/Lists'
import { Page } from './pieces/Page'
import { People } from './pieces/People'
import { States } from './pieces/States'
import { Tabs } from './pieces/Tabs'
import { Texts } from './pieces/Texts'

/**
 * The keys serve as labels, as lookup names and as the type of the state, and their order here is
 * the order in the row. Adding a component to this object is enough to list it.
 */
const groups = { Buttons, Fields, Dialogs, Lists, Page, People, States, Tabs, Texts }

/** The pieces that every screen is made of, in their states. */
export function Pieces() {
  const [name, setName] = useState<keyof typeof groups>('Buttons')
  // The capital letter matters, because JSX takes a lowercase tag for a built-in element. Choosing
  // another name changes the component type, so React unmounts the old group and its state is
  // lost.
  const Group = groups[name]
  return (
    <Screen
      title="Pieces"
      right={
        <>
          <HeaderButton
            icon="notifications-outline"
            label="Notifications"
            onPress={() => showToast('HeaderButton')}
          />
          <Menu entries={[{ text: 'An entry', icon: 'star-outline', onPress: () => showToast('Menu') }]} />
        </>
      }
    >
      <View>
        <ScrollView horizontal contentContainerStyle={styles.names} showsHorizontalScrollIndicator={false}>
          {(Object.keys(groups) as (keyof typeof groups)[]).map((other) => (
            <Touchable
              key={other}
              style={[styles.name, other === name && styles.chosen]}
              onPress={() => setName(other)}
              accessibilityState={{ selected: other === name }}
            >
              <Text style={other === name && styles.bold}>{other}</Text>
            </Touchable>
          ))}
        </ScrollView>
      </View>
      <Group />
    </Screen>
  )
}

const styles = StyleSheet.create({
  names: { gap: space.s, padding: space.m },
  name: {
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.round,
    backgroundColor: colors.ground,
  },
  chosen: { backgroundColor: colors.tint },
  bold: { fontWeight: '600', color: colors.accent },
})
