/*
 * Draws the numbered lists of the question bank: a heading line, and under it rows that show a
 * place, a name and a chevron. Both take their layout from the same styles. The rows hold no
 * state; a press goes straight to the caller's onPress.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors, inColumn, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { placeText } from '@/ui/LeadingRow'
import { Touchable } from '@/ui/Touchable'

export const ListHead = ({ name }: { name: string }) => (
  <View style={[styles.row, styles.head]}>
    <Text style={[styles.number, styles.bold]}>Sl No</Text>
    <Text style={[styles.name, styles.bold]}>{name}</Text>
  </View>
)

interface Props {
  place: number
  /**
   * May be missing: the row then shows no name but keeps its number and can still be pressed.
   */
  name?: string
  onPress(): void
}

export const NumberedRow = ({ place, name, onPress }: Props) => (
  <Touchable style={styles.row} pressed="shade" onPress={onPress}>
    <Text style={styles.number}>{placeText(place)}</Text>
    <Text style={styles.name} numberOfLines={1}>
      {name}
    </Text>
    <Icon name="chevron-forward" size={20} color={colors.faint} />
  </Touchable>
)

/**
 * Heading and rows share the 56 wide number column, so a change of that width moves both together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: space.l },
  head: { ...inColumn, minHeight: 44, backgroundColor: colors.tint },
  number: { ...text.small, width: 56 },
  name: { ...text.body, flex: 1 },
  bold: { fontSize: 14, fontWeight: '700', color: colors.ink },
})
