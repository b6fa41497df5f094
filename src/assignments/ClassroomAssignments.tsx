/*
 * Lists the assignments of a classroom in pages of fifteen and keeps them in step with the hub.
 * Two listeners hang on the same observable: one merges an announced record into the list, the
 * other asks for a refresh when the viewer is a subscriber. The role comes from the classroom's
 * record and decides on the Create row and, passed down, on what each card offers.
 */
import { mayInClassroom } from '@/core/user/rights'
import { StyleSheet, View } from 'react-native'
import { loadAssignmentsApi } from '@/api/assignments'
import { useRecord } from '@/core/kept/cache'
import { ClassroomRole } from '@/core/common/enums'
import { useObservable } from '@/core/hubs/hub'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { sameId } from '@/core/common/ids'
import type { AssignmentRecord } from '@/records/assignment'
import type { Id } from '@/records/common'
import { AddRow } from '@/ui/AddRow'
import { refreshList } from '@/ui/data/lists'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { AssignmentItem } from './AssignmentItem'

/** The assignments of a classroom, a tab of its page. */
export function ClassroomAssignments({ classroom: id }: { classroom: Id }) {
  const moves = useMoves()
  // Without a classroom record, or with one whose role is undefined, the viewer counts as a guest.
  const { role = ClassroomRole.GUEST } = useRecord('classroom', id) ?? {}
  const list = usePagedList<AssignmentRecord>({
    key: ['assignments', id],
    kind: 'assignment',
    load: (index, size) => loadAssignmentsApi(id, index, size),
    size: 15,
  })
  // Messages carry the id of their classroom, and `mine` lets through those of this one; without
  // it, an assignment of another classroom would end up in this list.
  useMerge(list, assignmentObservables.getAssignmentObservable, {
    mine: ({ classroomID }) => sameId(classroomID, id),
    record: ({ assignment }) => assignment,
    refill: true,
  })
  // Deletions are left to the merge above. A student's own hand-in is announced with `delete:
  // false`, so it leads to a refresh here too.
  useObservable(assignmentObservables.getAssignmentObservable, ({ classroomID, delete: gone }) => {
    // Only the list tells a student of the own result, or of more time.
    if (!gone && role === ClassroomRole.SUBSCRIBER && sameId(classroomID, id)) refreshList('assignments', id)
  })
  const canCreate = mayInClassroom(role, 'teach')
  return (
    <View style={styles.page}>
      {canCreate && (
        <AddRow
          verb="Create"
          noun="Assignment"
          style={styles.add}
          onPress={() => moves.goTo('CreateAssignment', { classroomId: id })}
        />
      )}
      <PagedFlatList
        list={list}
        row={(assignment) => <AssignmentItem assignment={assignment} classroomID={id} role={role} />}
        empty={<Notice icon="create-outline" text="No Assignments" />}
        gap={space.m}
        contentStyle={styles.list}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  add: { paddingHorizontal: space.l },
  list: { padding: space.l },
})
