/*
 * Shows the name, register number, phone and email of a person as selectable lines, leaving out
 * those without a value.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '@/records/common'
import { colors, radius, space, text } from '@/ui/design'
import { fullName, type Person } from '@/ui/people/PersonRow'

/** Who an entry of a register is about. */
export function EntryCard({ person }: { person: Person & { id: Id } }) {
  const { id, phone, email } = person
  // The keys are the labels on the screen. Object.entries keeps the order written here, so moving
  // a key moves its line.
  const lines = { Name: fullName(person), 'Register No.': id, Phone: phone, Email: email }
  return (
    <View style={styles.card}>
      {Object.entries(lines).map(
        ([label, value]) =>
          !!value && (
            <Text key={label} style={text.body} selectable>
              <Text style={styles.label}>{label} : </Text>
              {value}
            </Text>
          ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: space.s, padding: space.l, borderRadius: radius.m, backgroundColor: colors.ground },
  label: { color: colors.soft },
})
