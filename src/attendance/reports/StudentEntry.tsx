import { StyleSheet, Text, View } from 'react-native'
import type { Counted } from '@/attendance/countedBy'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { Figures } from './Figures'
import type { Entry, Wording } from './entryTexts'

interface Props {
  /** The student, or the classroom where those of one student are listed. */
  title: string
  entry: Entry
  by: Counted
  wording?: Wording
  onPress(): void
}

/** One line of a report: how often somebody was in class. */
export const StudentEntry = ({ title, onPress, ...figures }: Props) => (
  <Touchable style={styles.row} pressed="shade" onPress={onPress}>
    <View style={styles.middle}>
      <Text style={text.strong}>{title}</Text>
      <Figures {...figures} />
    </View>
    <Icon name="chevron-forward" size={20} color={colors.faint} />
  </Touchable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, padding: space.l },
  middle: { flex: 1, gap: space.s },
})
