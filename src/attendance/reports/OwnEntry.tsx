import { StyleSheet, View } from 'react-native'
import type { Counted } from '@/attendance/countedBy'
import { space } from '@/ui/design'
import type { Entry, Wording } from './entryTexts'
import { Figures } from './Figures'
import { Marks } from './Marks'

interface Props {
  entry: Entry
  by: Counted
  wording?: Wording
  /** What is said when no class was held. */
  empty: string
}

/** What students read of their own attendance in a classroom. */
export const OwnEntry = ({ empty, ...entry }: Props) => (
  <View style={styles.entry}>
    <Figures {...entry} />
    <Marks {...entry} empty={empty} />
  </View>
)

const styles = StyleSheet.create({ entry: { gap: space.l, padding: space.l } })
