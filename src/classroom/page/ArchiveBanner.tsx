import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { archiveDay } from '@/classroom/archived'
import { getLanguage } from '@/core/words'
import type { ClassroomRecord } from '@/records/classroom'
import { colors, space } from '@/ui/design'
import { Icon } from '@/ui/Icon'

interface Props {
  classroom: ClassroomRecord
  /** What the access is to, where it isn't called a classroom. */
  to?: string
}

/** Tells until when an archived classroom can be used. */
export function ArchiveBanner({ classroom, to }: Props) {
  const [words] = useState(getLanguage)
  return (
    <View style={styles.banner} accessibilityRole="alert">
      <View style={styles.line}>
        <Icon name="warning" size={18} color="#fff" />
        <Text style={styles.title}>This {words.classroom} is Archived</Text>
      </View>
      <Text style={styles.words}>
        Your access to this {to ?? words.classroom} will be revoked on {archiveDay(classroom)}
      </Text>
    </View>
  )
}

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
