/*
 * Makes the menu entries that a classroom's menu and its info page share, so that both lead to the
 * same places under the same conditions. Entries whose title differs between the two are functions
 * that take it; the teaching ones are a ready list to be spread into the caller's own.
 */
import { ClassroomRole } from '@/core/common/enums'
import { useInstitution } from '@/core/user/me'
import { mayInClassroom } from '@/core/user/rights'
import type { ClassroomRecord } from '@/records/classroom'
import type { MenuEntry } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'

/** What both the menu and the info page of a classroom lead to, as far as its reader may see it. */
export function useClassroomPages(classroom: ClassroomRecord) {
  const moves = useMoves()
  const { features } = useInstitution()
  // Without a role the reader counts as a guest, and the participation page is handed that role
  // too.
  const { id, name, role = ClassroomRole.GUEST } = classroom
  const here = { classroomID: id, classroomName: name }
  return {
    // Checks no right itself: each caller decides whether to show it and which title suits the
    // reader.
    tutors: (title: string): MenuEntry => ({
      text: title,
      icon: 'people-outline',
      onPress: () => moves.goTo('ManageTutor', { classroom }),
    }),
    // Any member gets the report, students included; adding attendance below needs the right to
    // teach.
    attendance: (title: string): MenuEntry | false =>
      role !== ClassroomRole.GUEST && {
        text: title,
        icon: 'clipboard-outline',
        onPress: () => moves.goTo('ClassroomAttendance', here),
      },
    /** In the order in which they stand in both. */
    teaching: [
      mayInClassroom(role, 'teach') && {
        text: 'Add Attendance',
        icon: 'checkbox-outline',
        onPress: () => moves.goTo('AddClassAttendance', here),
      },
      !features?.enableCollegeHierarchy && {
        text: 'Lesson Plan',
        icon: 'list',
        onPress: () => moves.goTo('ClassroomLessonPlan', { classroomID: id }),
      },
      {
        text: 'Student Participation',
        icon: 'stats-chart-outline',
        onPress: () => moves.goTo('StudentPartcipation', { classroomID: id, classroomRole: role }),
      },
    ] satisfies (MenuEntry | false)[],
  }
}
