import { StyleSheet, Text, View } from 'react-native'
import { archiveDay } from '@/classroom/archived'
import { colors, space } from '@/ui/design'
import { Icon } from '@/ui/Icon'

interface Props {
  record: { archive?: string }
  /** What it is called: "Classroom". */
  what: string
  /** What the access is to, where that has another name. */
  to?: string
}

/** Tells until when an archived classroom or course can be used. */
export const ArchiveBanner = ({ record, what, to = what }: Props) => (
  <View style={styles.banner} accessibilityRole="alert">
    <View style={styles.line}>
      <Icon name="warning" size={18} color="#fff" />
      <Text style={styles.title}>This {what} is Archived</Text>
    </View>
    <Text style={styles.words}>
      Your access to this {to} will be revoked on {archiveDay(record)}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    backgroundColor: colors.danger,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { fontSize: 15, fontWeight: '700', color: '#fff' },
  words: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: '#fff' },
})
