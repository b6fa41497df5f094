/*
 * Draws one student's row under an assignment, with the state of the hand-in and the buttons staff
 * may use. `studentActions` says which actions fit the student, and the role decides whether they
 * are offered at all. Evaluating and viewing lead to the same page. Allowing a resubmission opens
 * a sheet that calls the service and then announces the updated student on the hub, from where
 * AssignmentAdminView merges it into its list.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { extendSubmissionTimeApi } from '@/api/assignments'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { getDateAndTime } from '@/core/common/times'
import type { AssignedStudentRecord, AssignmentRecord } from '@/records/assignment'
import type { ClassroomRoleName } from '@/records/classroom'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { PersonRow } from '@/ui/people/PersonRow'
import { ResubmitSheet } from '@/ui/people/ResubmitSheet'
import { studentActions } from './studentActions'

interface Props {
  student: AssignedStudentRecord
  assignment: AssignmentRecord
  classroomID: Id
  role: ClassroomRoleName
}

/** How one student stands with an assignment, and what staff can do about it. */
export function AssignedStudentsItem({ student, assignment, classroomID, role }: Props) {
  const moves = useMoves()
  const [isExtending, setIsExtending] = useState(false)
  const { user, submitted } = student
  // The records are passed along as this row has them, so the next page starts from the same state
  // that is shown here.
  const open = () => moves.goTo('EvaluateAssignment', { student, assignmentID: assignment.id, classroomID })
  // Rights come from the role in this classroom. Without the right to teach no button is drawn,
  // whatever `actions` holds.
  const canAct = mayInClassroom(role, 'teach')
  const actions = studentActions(assignment, student)
  // What no button opens, the row does: without a score there is nothing to evaluate, but something to read.
  const opens = !!submitted && !(canAct && (actions.evaluate || actions.view))
  // Email and phone are blanked before the person reaches the row, so it has just the rest, such
  // as the register number, to show. The sheet is mounted while `isExtending` holds, which means
  // each opening starts afresh.
  return (
    <View>
      <PersonRow
        person={{ ...user, email: undefined, phone: undefined }}
        registerNumber={user.regNo}
        notes={<State student={student} assignment={assignment} />}
        onPress={opens ? open : undefined}
        end={opens && <Icon name="chevron-forward" size={20} color={colors.faint} />}
      />
      {canAct && (
        <View style={styles.buttons}>
          {actions.evaluate && <Button small kind="outline" title="Evaluate" onPress={open} />}
          {actions.view && <Button small kind="outline" title="View Result" onPress={open} />}
          {actions.resubmit && (
            <Button small kind="outline" title="Allow to Resubmit" onPress={() => setIsExtending(true)} />
          )}
        </View>
      )}
      {isExtending && (
        <ResubmitSheet
          student={user}
          what="assignment"
          confirmation="Are you sure you want to Continue?"
          extend={(resubmitTime) => extendSubmissionTimeApi(student.assignmentID, user.id, { resubmitTime })}
          saved={(extended) =>
            assignmentObservables.triggerStudentAssignmentObservable({ student: extended, classroomID })
          }
          close={() => setIsExtending(false)}
        />
      )}
    </View>
  )
}

/**
 * Turns the student's flags into notes. Work that is submitted but not evaluated shows its time;
 * once evaluated, 15 points of 20 read 'Score: 15/20', unless the student is absent or the
 * assignment has no score. 'Not Submitted' is kept for online assignments, because offline there
 * is nothing to hand in through the app.
 */
function State({ student, assignment }: Pick<Props, 'student' | 'assignment'>) {
  const { submitted, absent, evaluated, evaluation, resubmit, submission } = student
  return (
    <>
      {absent && <Text style={styles.red}>Absent</Text>}
      {!submitted && !absent && (
        <>
          {!!resubmit && <Text style={text.small}>Submission Date: {getDateAndTime(resubmit)}</Text>}
          {assignment.online && <Text style={styles.red}>Not Submitted</Text>}
        </>
      )}
      {submitted && !evaluated && (
        <Text style={text.small}>Submitted On: {getDateAndTime(submission?.time)}</Text>
      )}
      {evaluated && !absent && assignment.scoreExist && (
        <Text style={text.small}>
          Score: {evaluation?.score}/{assignment.totalScore}
        </Text>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  red: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: colors.danger },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.s,
    paddingLeft: 76,
    paddingRight: space.l,
    paddingBottom: space.m,
  },
})
