import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '@/records/common'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { fullName, type Person } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'

/** "01." */
export const placeText = (place: number) => `${String(place + 1).padStart(2, '0')}.`

interface Props {
  person: Person & { id: Id }
  place: number
  onPress(): void
}

/** One entry of a register. */
export const RegisterRow = ({ person, place, onPress }: Props) => (
  <Touchable pressed="shade" style={styles.row} onPress={onPress}>
    <Text style={[text.small, styles.place]}>{placeText(place)}</Text>
    <View style={styles.name}>
      <Text style={text.note}>Name</Text>
      <Text style={text.strong} numberOfLines={1}>
        {fullName(person)}
      </Text>
    </View>
    <View style={styles.number}>
      <Text style={text.note}>Reg No.</Text>
      <Text style={text.body} numberOfLines={1}>
        {person.id}
      </Text>
    </View>
    <Icon name="chevron-forward" size={20} color={colors.faint} />
  </Touchable>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  place: { minWidth: 28 },
  name: { flex: 3 },
  number: { flex: 2 },
})
