/*
 * Shows staff one assignment with a paged list of its students, and offers a report as a PDF. The
 * assignment is read from the cache, while the students are loaded by page and kept current by
 * events from the hub. A row that extends a student's time triggers such an event, so its change
 * comes back through the merge here and not through a callback. The same list feeds the rows, the
 * count in the heading and the number of those who attended.
 */
import { StyleSheet, Text, View } from 'react-native'
import { assignmentReportAddress, loadStudentsApi } from '@/api/assignments'
import { AssignmentDetails, Line } from '@/assignments/AssignmentDetails'
import { useDeletedAssignment } from '@/assignments/useDeletedAssignment'
import { useRecord } from '@/core/kept/cache'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { sameId } from '@/core/common/ids'
import type { AssignedStudentRecord } from '@/records/assignment'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { useHandedRecord } from '@/ui/data/useRecordPage'
import { space, text } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { HeaderButton } from '@/ui/HeaderButton'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { AssignedStudentsItem } from './AssignedStudentsItem'
import { attended } from './attended'
import { reportName } from './reportName'

/** An assignment as its staff follow it: what it asks for, and how each student stands. */
export function AssignmentAdminView({ route }: ScreenProps<'AssignmentAdminView'>) {
  const { assignmentID, classroomRole, classroomID } = route.params
  // The role from the route serves as the starting value and as the fallback when the record has
  // none, so the rows always get a role to judge rights by.
  const { role = classroomRole } = useHandedRecord('classroom', { id: classroomID, role: classroomRole })
  // Without a cached record a bare one with the id stands in. The page can then draw and load its
  // students, but the other fields of the assignment may be undefined.
  const assignment = useRecord('assignment', assignmentID) ?? { id: assignmentID }
  const report = useReport()
  // The assignment's id is part of the key, which keeps the students of two assignments apart.
  const list = usePagedList<AssignedStudentRecord>({
    key: ['assignedStudents', assignmentID],
    // Nobody scores work that has been replaced, or scored, since the last visit.
    fresh: true,
    load: (index, size) => loadStudentsApi(assignmentID, index, size),
    size: 30,
  })
  useMerge(list, assignmentObservables.getStudentAssignmentObservable, {
    // The hub carries students of other assignments as well, so the id is compared before anything
    // is merged. `sameId` is used because ids may come in differing forms.
    mine: ({ student }) => sameId(student.assignmentID, assignmentID),
    // The event wraps the student together with a classroom id, and the list holds bare students,
    // so the record is taken out first.
    record: ({ student }) => student,
    unknown: 'ignore',
  })
  useDeletedAssignment(assignment, classroomID)
  // The file is named after the assignment, with the ending added here. `report.busy` then shows
  // the indicator, which the reader can hide.
  const download = () =>
    void report.get({
      url: assignmentReportAddress(assignmentID),
      name: `${reportName(assignment)}.pdf`,
    })
  // The number beside the heading waits for `list.loaded`, so no count appears before the first
  // answer. Details and attendance sit in the list's head and scroll along with the rows.
  return (
    <Screen
      title="Assignment"
      right={<HeaderButton icon="download-outline" label="Download the report" onPress={download} />}
    >
      <PagedFlatList
        list={list}
        head={
          <View style={styles.head}>
            <AssignmentDetails assignment={assignment} classroomRole={role} />
            <View>
              <Text style={text.heading}>Assigned Students{list.loaded && ` (${list.count})`}</Text>
              <Line label="Number of students attended:" value={String(attended(assignment, list))} />
            </View>
          </View>
        }
        row={(student) => (
          <AssignedStudentsItem
            student={student}
            assignment={assignment}
            classroomID={classroomID}
            role={role}
          />
        )}
        empty="No Students"
      />
      {report.busy && <FileLoaderIndicator type="download" onForceCloseModal={report.hide} />}
    </Screen>
  )
}

const styles = StyleSheet.create({ head: { gap: space.l, padding: space.l } })
