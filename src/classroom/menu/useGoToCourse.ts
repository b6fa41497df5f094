import { getClgClassroomByIDApi } from '@/api/collegeClassrooms'
import { readRecord } from '@/core/kept/cache'
import { ClassroomRole } from '@/core/common/enums'
import { useInstitution, useWords } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import { useAction } from '@/ui/data/useAction'
import type { IconName } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'

/** The way up from a classroom: to its course, or for the staff of a college to its section. Undefined when there is none. */
export function useGoToCourse(classroom: ClassroomRecord, fromPage?: string) {
  const { courseID, collegeClassroomID, archive, role } = classroom
  const moves = useMoves()
  const { features } = useInstitution()
  const { course, clg_classroom } = useWords()
  const section = useAction(
    () => readRecord('clgClassroom', collegeClassroomID ?? '', getClgClassroomByIDApi),
    {
      cover: true,
      opens: (clgClassroom) => moves.goTo('ClgClassroom', { clgClassroom }),
    },
  )
  if (!courseID || archive) return undefined
  if (!features?.enableCollegeHierarchy || role === ClassroomRole.SUBSCRIBER) {
    const open = () => moves.push('Course', { course: courseID })
    return { text: `Go To ${course}`, icon: 'book-outline' satisfies IconName as IconName, onPress: open }
  }
  if (!collegeClassroomID && fromPage !== 'ClgClassroom') return undefined
  return {
    text: `Go To ${clg_classroom}`,
    icon: 'easel-outline' satisfies IconName as IconName,
    // The page that it was opened from lies right below.
    onPress: fromPage === 'ClgClassroom' ? () => moves.close() : () => section.start(),
  }
}
