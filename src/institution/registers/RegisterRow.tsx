/*
 * Shows a person's name and register number side by side within a LeadingRow, which gets the place
 * and the press handler.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '@/records/common'
import { space, text } from '@/ui/design'
import { LeadingRow } from '@/ui/LeadingRow'
import { fullName, type Person } from '@/ui/people/PersonRow'

interface Props {
  person: Person & { id: Id }
  /**
   * Handed on as it is, with nothing added here.
   */
  place: number
  onPress(): void
}

/** One entry of a register. */
export const RegisterRow = ({ person, place, onPress }: Props) => (
  <LeadingRow place={place} onPress={onPress}>
    <View style={styles.columns}>
      <View style={styles.name}>
        <Text style={text.note}>Name</Text>
        <Text style={text.strong} numberOfLines={2}>
          {fullName(person)}
        </Text>
      </View>
      <View style={styles.number}>
        <Text style={text.note}>Reg No.</Text>
        <Text style={text.body} numberOfLines={2}>
          {person.id}
        </Text>
      </View>
    </View>
  </LeadingRow>
)

/**
 * The widths go 3 to 2 whatever the texts hold, so the columns line up from row to row: of 300
 * points left beside the gap, the name gets 180 and the number 120.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: space.m },
  name: { flex: 3 },
  number: { flex: 2 },
})
