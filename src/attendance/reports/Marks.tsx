/*
 * Draws a small table with one line for each mark that `marksOf` makes of an entry, below a head
 * that depends on the way of counting. Time columns share the width evenly and the status keeps a
 * fixed one, so head and lines stay aligned without measuring.
 */
import { StyleSheet, Text, View } from 'react-native'
import { CountedBy, type Counted } from '@/attendance/countedBy'
import { colors, radius, space, text } from '@/ui/design'
import { marksOf, type Entry } from './entryTexts'

/**
 * Must have as many titles as `marksOf` gives `times` for the same way of counting: one for a day,
 * two for a session. With another number the flexible columns would no longer stand under their
 * titles.
 */
const heads = {
  [CountedBy.DAYS]: ['Day'],
  [CountedBy.SESSION_WISE]: ['Start Time', 'End Time'],
}

interface Props {
  entry: Entry
  by: Counted
  /**
   * Stands below the head when there are no marks, whether the entry's list is empty or absent.
   */
  empty: string
}

/** Each day or class session, and whether the student was there. */
export function Marks({ entry, by, empty }: Props) {
  // Keeps the order of the entry; nothing is sorted here. A time that can't be read comes as ''
  // and still fills its cell, so the other columns don't shift.
  const marks = marksOf(entry, by)
  return (
    <View style={styles.table}>
      <View style={[styles.row, styles.head]}>
        {heads[by].map((title) => (
          <Text key={title} style={[styles.time, styles.title]}>
            {title}
          </Text>
        ))}
        <Text style={[styles.status, styles.title]}>Status</Text>
      </View>
      {marks.map(({ times, present }, at) => (
        <View key={at} style={[styles.row, at > 0 && styles.line]}>
          {times.map((time, place) => (
            <Text key={place} style={styles.time}>
              {time}
            </Text>
          ))}
          <Text style={[styles.status, present ? styles.present : styles.absent]}>
            {present ? 'Present' : 'Absent'}
          </Text>
        </View>
      ))}
      {!marks.length && <Text style={styles.empty}>{empty}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  table: {
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 44,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  head: { backgroundColor: colors.ground },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  time: { ...text.small, flex: 1, color: colors.ink },
  status: { ...text.small, width: 68, textAlign: 'right', fontWeight: '600' },
  title: { color: colors.soft, fontWeight: '600' },
  present: { color: colors.success },
  absent: { color: colors.danger },
  empty: { ...text.small, padding: space.xl, textAlign: 'center' },
})
