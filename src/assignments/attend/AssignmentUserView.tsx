/*
 * Builds the student's page of one assignment, with the details on top and either the form or the
 * result below. The route brings just the ids and the role; the record comes from the cache, and
 * its flags choose what the lower card shows.
 */
import { StyleSheet, Text, View } from 'react-native'
import { AssignmentDetails, Line } from '@/assignments/AssignmentDetails'
import { useDeletedAssignment } from '@/assignments/useDeletedAssignment'
import { Attachments } from '@/ui/files/Attachments'
import { EvaluationView } from '@/assignments/EvaluationView'
import { useRecord } from '@/core/kept/cache'
import { getDateAndTime } from '@/core/common/times'
import type { AssignmentRecord } from '@/records/assignment'
import { colors, radius, space, text } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { AttendAssignment } from './AttendAssignment'

/** An assignment as a student sees it: the task, and the hand-in or its result. */
export function AssignmentUserView({ route }: ScreenProps<'AssignmentUserView'>) {
  const { assignmentID, classroomRole, classroomID } = route.params
  // Without a cached record the page still renders, from an object with only the id. `online` is
  // undefined then, so the lower card shows the result, which reads "Wait for Evaluation", and not
  // the form.
  const assignment = useRecord('assignment', assignmentID) ?? { id: assignmentID }
  useDeletedAssignment(assignment, classroomID)
  // An offline assignment has nothing to hand in here and goes straight to the result. An online
  // one shows the form until `submitted` is set.
  const { online, submitted } = assignment
  return (
    <Screen scroll title="Assignment" ground={colors.ground}>
      <View style={styles.card}>
        <AssignmentDetails assignment={assignment} classroomRole={classroomRole} />
      </View>
      <View style={styles.card}>
        {!online || submitted ? (
          <Result assignment={assignment} />
        ) : (
          <AttendAssignment assignment={assignment} classroomID={classroomID} />
        )}
      </View>
    </Screen>
  )
}

/**
 * `submission` may be missing, so each part of it is shown only when it's there. The `!!` matters:
 * an empty text or a time of 0 would otherwise be rendered as it is, and React Native doesn't
 * allow bare text or numbers outside a `Text`.
 */
function Result({ assignment }: { assignment: AssignmentRecord }) {
  const { online, submission } = assignment
  return (
    <>
      {online && (
        <>
          <Text style={text.heading}>Assignment Submitted</Text>
          {!!submission?.description && <Text style={text.body}>{submission.description}</Text>}
          <Attachments files={submission?.files} />
          {!!submission?.time && <Line label="Submitted On:" value={getDateAndTime(submission.time)} />}
        </>
      )}
      <EvaluationView assignment={assignment} />
    </>
  )
}

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
})
