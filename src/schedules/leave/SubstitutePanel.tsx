import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/ui/Button'
import { colors, space, text, touch } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Icon } from '@/ui/Icon'
import { fullName, PersonRow } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'
import type { StandIn } from './leaveForm'

interface Props {
  standIn?: StandIn
  onSelect(): void
  /** Without one, nobody stands in any more. */
  onChange(standIn?: StandIn): void
}

/** Who takes a class during the leave, and with what subject. */
export function SubstitutePanel({ standIn, onSelect, onChange }: Props) {
  // With nobody chosen there is no subject to edit either, so only the Select row is shown.
  if (!standIn) {
    return (
      <View style={[styles.panel, styles.row]}>
        <Text style={[text.small, styles.wide]}>Substitute Teacher</Text>
        <Button small kind="outline" title="Select" onPress={onSelect} />
      </View>
    )
  }
  // Teacher and subject travel together: typing sends the same teacher along with the new subject,
  // because setStandIn replaces the whole entry of a class. Calling onChange with nothing, as the
  // remove button does, drops both.
  const { teacher, subject } = standIn
  return (
    <View style={styles.panel}>
      <Text style={text.small}>Substitute Teacher</Text>
      <View style={styles.person}>
        <PersonRow
          person={teacher}
          end={
            <Touchable
              style={styles.remove}
              onPress={() => onChange()}
              accessibilityLabel={`Remove ${fullName(teacher)}`}
            >
              <Icon name="close-circle" color={colors.danger} />
            </Touchable>
          }
        />
      </View>
      <FormField
        label="Subject"
        placeholder="Enter subject"
        value={subject}
        onChange={(typed) => onChange({ teacher, subject: typed })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: space.s, padding: space.m, backgroundColor: colors.ground },
  row: { flexDirection: 'row', alignItems: 'center' },
  wide: { flex: 1 },
  person: { marginHorizontal: -space.m },
  remove: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
