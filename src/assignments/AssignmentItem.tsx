/*
 * Shows one assignment as a card in the classroom's list, opens its page, and offers deletion to
 * those who may teach. A press on the trash button starts a chain: the question, the call to the
 * service, then a message on the hub. The card doesn't take itself off the list; that is left to
 * whoever listens to the hub. While the call runs, `deletion.busy` disables the button and puts a
 * loader in place of the icon.
 */
import { mayInClassroom } from '@/core/user/rights'
import { StyleSheet, Text, View } from 'react-native'
import { deleteAssignmentsApi } from '@/api/assignments'
import { ClassroomRole } from '@/core/common/enums'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { getDateAndTime } from '@/core/common/times'
import { showToast } from '@/core/common/toast'
import { saysOk } from '@/core/services/failure'
import type { AssignmentRecord } from '@/records/assignment'
import type { ClassroomRoleName } from '@/records/classroom'
import type { Id } from '@/records/common'
import { useAsk, toDelete } from '@/ui/ask'
import { BlinkAnimation } from '@/ui/BlinkAnimation'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { CircularLoader } from '@/ui/CircularLoader'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'
import { deadline } from './deadline'

interface Props {
  assignment: AssignmentRecord
  classroomID: Id
  role: ClassroomRoleName
}

export function AssignmentItem({ assignment, classroomID, role }: Props) {
  const moves = useMoves()
  const ask = useAsk()
  const { id, title, online, time, submitted, absent } = assignment
  // Decides on two things: whether the trash button is there, and which page a press on the card
  // opens.
  const canDelete = mayInClassroom(role, 'teach')
  // The badge has nothing to do with age. It blinks for a subscriber as long as an online
  // assignment is neither handed in nor marked absent; an offline one doesn't get it, however
  // recent it is.
  const isNew = role === ClassroomRole.SUBSCRIBER && online && !submitted && !absent

  // What follows a deletion stands in `saved`, apart from the call, while `good` judges the reply
  // by its text.
  const deletion = useAction(() => deleteAssignmentsApi(id), {
    good: (reply) => saysOk(reply, 'Deleted successfully'),
    saved() {
      showToast(`'${title}' deleted`)
      // `ClassroomAssignments` picks its own messages by `classroomID` and reads the record from
      // `assignment`, so both must go along with the flag.
      assignmentObservables.triggerAssignmentObservable({ delete: true, assignment, classroomID })
    },
  })
  // Nothing is sent before the student's work is confirmed for deletion: without a yes the
  // function ends here and the card stays as it was.
  async function remove() {
    const yes = await ask(toDelete('Delete Assignment', `Are you sure you want to delete '${title}'?`))
    if (yes) deletion.start()
  }
  // Whoever may teach gets the admin page, and so does an analyst, even without that right. The
  // other roles get the page with the hand-in and the result. Both pages take the same ids and
  // role; `createPage` is added for the admin page alone.
  const open = () => {
    const page = { assignmentID: id, classroomRole: role, classroomID }
    if (canDelete || role === ClassroomRole.ANALYST)
      moves.goTo('AssignmentAdminView', { ...page, createPage: false })
    else moves.goTo('AssignmentUserView', page)
  }
  return (
    <View style={styles.card}>
      <Touchable style={styles.row} pressed="shade" onPress={open}>
        <View style={styles.head}>
          <Text style={[text.strong, styles.title]} numberOfLines={2}>
            {title}
          </Text>
          {isNew && (
            <BlinkAnimation duration={500}>
              <Text style={styles.new}>NEW</Text>
            </BlinkAnimation>
          )}
        </View>
        <Text style={text.small}>Created on: {getDateAndTime(time)}</Text>
        <Text style={text.small}>Assignment Type : {online ? 'Online' : 'Offline'}</Text>
        <Text style={text.small}>Submission On: {deadline(assignment)}</Text>
      </Touchable>
      {canDelete && (
        <Touchable
          style={styles.trash}
          onPress={() => void remove()}
          disabled={deletion.busy}
          accessibilityLabel={`Delete ${title}`}
        >
          {deletion.busy ? <CircularLoader /> : <Icon name="trash-outline" color={colors.danger} />}
        </Touchable>
      )}
    </View>
  )
}

/**
 * The trash button has a fixed size, so the card keeps its layout when the loader replaces the
 * icon.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', borderRadius: radius.m, backgroundColor: colors.surface, ...shadow.card },
  row: { flex: 1, gap: 2, padding: space.l, borderRadius: radius.m },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s, paddingBottom: space.xs },
  title: { flex: 1 },
  new: {
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    overflow: 'hidden',
    fontSize: 12,
    fontWeight: 'bold',
    color: '#fff',
    backgroundColor: colors.danger,
  },
  trash: { width: touch + 4, height: touch + 4, alignItems: 'center', justifyContent: 'center' },
})
