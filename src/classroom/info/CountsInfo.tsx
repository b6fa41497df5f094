/*
 * Shows a row of coloured boxes with the numbers of a classroom. They come from two sources:
 * subscribers and tutors from the record passed in, resources and assessments from the counts kept
 * on the device side by knownCounts, which are read again when the hub reports a change.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { knownCounts } from '@/core/kept/classroomTotals'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { sameId } from '@/core/common/ids'
import { countInK } from '@/core/common/money'
import type { ClassroomRecord } from '@/records/classroom'
import { colors, radius, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'

/** How much there is in a classroom, and how many people. */
export function CountsInfo({ classroom }: { classroom: ClassroomRecord }) {
  // A record without these numbers shows 0, unlike the kept counts, which may be undefined and
  // then show a dash.
  const { id, role, followers = 0, totalBroadcasters = 0 } = classroom
  // Passed as a function so that the kept counts are read on the first render only. After that,
  // just the event below refreshes them.
  const [counts, setCounts] = useState(() => knownCounts(id))
  useObservable(ClassroomPageObservables.getCountsObservable, ({ classroomID }) => {
    // The event serves as a signal: only its ID is used, and the numbers come from knownCounts.
    // They must therefore be stored before the event is sent.
    if (sameId(classroomID, id)) setCounts(knownCounts(id))
  })
  return (
    <View style={styles.row}>
      <Box title="Resources" count={counts.resources} icon="folder-outline" bgColor="#e6f0ff" />
      <Box title="Assessments" count={counts.assessments} icon="book-outline" bgColor="#fdeee0" />
      <Box title="Subscribers" count={followers} icon="people-outline" bgColor="#e5f6ee" />
      {mayInClassroom(role, 'teach') && (
        <Box title="Tutors" count={totalBroadcasters} icon="school-outline" bgColor="#f2eafc" />
      )}
    </View>
  )
}

interface BoxProps {
  title: string
  /**
   * Undefined means not known yet, which is not the same as 0.
   */
  count?: number
  icon: IconName
  bgColor: string
}

function Box({ title, count, icon, bgColor }: BoxProps) {
  // The test is for undefined and not for a falsy value, so a true count of 0 goes through
  // countInK and is not shown as a dash. The box is accessible as a whole, so a screen reader
  // takes number and title together.
  return (
    <View style={[styles.box, { backgroundColor: bgColor }]} accessible>
      <View style={styles.line}>
        <Icon name={icon} size={16} color={colors.soft} />
        <Text style={text.strong}>{count === undefined ? '–' : countInK(count)}</Text>
      </View>
      <Text style={styles.title} numberOfLines={1}>
        {title}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s },
  box: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: 72,
    borderRadius: radius.m,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { fontSize: 11, fontWeight: '700', color: colors.soft },
})
