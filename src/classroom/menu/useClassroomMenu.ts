import { mayInClassroom } from '@/core/user/rights'
import { useState } from 'react'
import { copyToClipboard } from '@/core/common/clipboard'
import { ClassroomRole } from '@/core/common/enums'
import { getEnterprise } from '@/core/user/session'
import { getLanguage } from '@/core/common/words'
import type { ClassroomRecord } from '@/records/classroom'
import type { MenuEntry } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'
import { useGoToCourse } from './useGoToCourse'

/** The pages behind the three dots of a classroom, as far as its reader may see them. */
export function useClassroomMenu(classroom: ClassroomRecord, fromPage?: string): (MenuEntry | false)[] {
  const moves = useMoves()
  const [words] = useState(getLanguage)
  const up = useGoToCourse(classroom, fromPage)
  const { id, name, role } = classroom
  const here = { classroomID: id, classroomName: name }
  return [
    {
      text: 'Info',
      icon: 'information-circle-outline',
      onPress: () => moves.push('ClassroomInfo', { classroom: id }),
    },
    mayInClassroom(role, 'look') && {
      text: `Copy ${words.classroom} Code`,
      icon: 'copy-outline',
      onPress: () => void copyToClipboard(String(id)),
    },
    role !== ClassroomRole.GUEST && {
      text: 'Attendance',
      icon: 'clipboard-outline',
      onPress: () => moves.goTo('ClassroomAttendance', here),
    },
    mayInClassroom(role, 'teach') && {
      text: 'Add Attendance',
      icon: 'checkbox-outline',
      onPress: () => moves.goTo('AddClassAttendance', here),
    },
    !getEnterprise().features?.enableCollegeHierarchy && {
      text: 'Lesson Plan',
      icon: 'list',
      onPress: () => moves.goTo('ClassroomLessonPlan', { classroomID: id }),
    },
    {
      text: 'Student Participation',
      icon: 'stats-chart-outline',
      onPress: () =>
        moves.goTo('StudentPartcipation', {
          classroomID: id,
          classroomRole: role ?? ClassroomRole.GUEST,
        }),
    },
    mayInClassroom(role, 'run') && {
      text: 'Tutors',
      icon: 'people-outline',
      onPress: () => moves.goTo('ManageTutor', { classroom }),
    },
    up ?? false,
  ]
}
