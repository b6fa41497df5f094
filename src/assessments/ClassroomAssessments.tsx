import { mayInClassroom } from '@/core/user/rights'
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useRecord } from '@/core/kept/cache'
import { ClassroomRole } from '@/core/common/enums'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { AddRow } from '@/ui/AddRow'
import { useTabBadge } from '@/ui/useTabBadge'
import { colors, space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { AssessmentStudentView } from './lists/AssessmentStudentView'
import { StaffTabs } from './lists/StaffTabs'

/** Once the tab has been opened, its badge tells what waits there, while something else is open. */
function useAwayBadge(classroomId: Id) {
  const isFocused = useIsFocused()
  const [waiting, setWaiting] = useState(0)
  useObservable(observables.getClassroomObservables, ({ channel, delete: gone }) => {
    if (!gone && sameId(channel.id, classroomId)) setWaiting(Number(channel.notAttendedAssessments) || 0)
  })
  useTabBadge('Assessments', isFocused ? 0 : waiting)
}

/** The assessments of a classroom, a tab of its page. */
export function ClassroomAssessments({ classroom: id }: { classroom: Id }) {
  const moves = useMoves()
  const classroom = useRecord('classroom', id) ?? { id }
  const { role } = classroom
  useAwayBadge(id)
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
