/*
 * Shows the assessments of one classroom to fit the role in its record. A subscriber gets the
 * student's view and others the tabs for staff; above them stands a row for creating an
 * assessment, if the role may teach. The same classroom object goes to the lists and to the page
 * that creates one.
 */
import { mayInClassroom } from '@/core/user/rights'
import { StyleSheet, View } from 'react-native'
import { useRecord } from '@/core/kept/cache'
import { ClassroomRole } from '@/core/common/enums'
import type { Id } from '@/records/common'
import { AddRow } from '@/ui/AddRow'
import { colors, space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { AssessmentStudentView } from './lists/AssessmentStudentView'
import { StaffTabs } from './lists/StaffTabs'

/** The assessments of a classroom, a tab of its page. */
export function ClassroomAssessments({ classroom: id }: { classroom: Id }) {
  const moves = useMoves()
  // Without a kept record the bare id stands in, and `role` is undefined.
  const classroom = useRecord('classroom', id) ?? { id }
  const { role } = classroom
  return (
    <View style={styles.page}>
      {mayInClassroom(role, 'teach') && (
        <AddRow
          verb="Create"
          noun="Assessment"
          style={styles.add}
          onPress={() => moves.goTo('CreateAssessment', { classroom })}
        />
      )}
      {role === ClassroomRole.SUBSCRIBER ? (
        <AssessmentStudentView classroom={classroom} />
      ) : (
        <StaffTabs classroom={classroom} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  add: { paddingHorizontal: space.l, paddingBottom: space.xs },
})
