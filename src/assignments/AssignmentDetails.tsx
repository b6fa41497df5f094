/*
 * Lays out one assignment as a title, a description, labelled lines and the attached files.
 * Everything is derived from the record on each render and no state is held; the wording of the
 * due date and the extra time comes from `deadline` and `graceText`. `Line` is exported because
 * the student's page uses the same row for the time of the hand-in.
 */
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomRole } from '@/core/common/enums'
import { getDateAndTime } from '@/core/common/times'
import type { AssignmentRecord } from '@/records/assignment'
import type { ClassroomRoleName } from '@/records/classroom'
import { colors, space, text } from '@/ui/design'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { Attachments } from '@/ui/files/Attachments'
import { deadline, graceText } from './deadline'

interface Props {
  assignment: AssignmentRecord
  classroomRole: ClassroomRoleName
}

/** What is to be done, and by when. */
export function AssignmentDetails({ assignment, classroomRole }: Props) {
  // An assignment with `scoreExist` but no `totalScore` keeps its line with an empty value; a
  // total of 0 is shown as "0".
  const { title, description, online, scoreExist, totalScore, time, files } = assignment
  // Subscribers aren't told of the grace period: the value stays undefined for them, which leaves
  // the line out.
  const grace = classroomRole === ClassroomRole.SUBSCRIBER ? undefined : graceText(assignment)
  return (
    <View style={styles.box}>
      <Text style={text.title}>{title}</Text>
      <ViewMoreText text={description} numberOfLines={6} textStyle={text.body} />
      <View>
        <Line label="Assignment Type:" value={online ? 'Online' : 'Offline'} />
        {scoreExist && <Line label="Total Score:" value={String(totalScore ?? '')} />}
        <Line label="Created On:" value={getDateAndTime(time)} />
        {grace && <Line label="Grace Period:" value={grace} />}
        <Line label="Submission Date:" value={deadline(assignment)} />
      </View>
      <Attachments files={files} />
    </View>
  )
}

/**
 * The value may shrink and wrap, so a long one stays beside its label.
 */
export const Line = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.line}>
    <Text style={text.small}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
)

const styles = StyleSheet.create({
  box: { gap: space.m },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m, paddingVertical: 3 },
  value: { ...text.small, flexShrink: 1, fontWeight: '600', textAlign: 'right', color: colors.ink },
})
