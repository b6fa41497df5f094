/*
 * Builds the list of actions for a classroom's info page from the reader's role. Entries shared
 * with the classroom's menu come from useClassroomPages and the way up from useGoToCourse; the
 * rest are made here. An entry that the role rules out stays in the list as false, so whoever
 * draws the list has to skip those.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useClassroomPages } from '@/classroom/menu/useClassroomPages'
import { useGoToCourse } from '@/classroom/menu/useGoToCourse'
import { ClassroomRole } from '@/core/common/enums'
import type { ClassroomRecord } from '@/records/classroom'
import type { MenuEntry } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'

/** What can be done with a classroom, as far as its reader may. */
export function useInfoEntries(classroom: ClassroomRecord, archive: () => void): (MenuEntry | false)[] {
  const moves = useMoves()
  const up = useGoToCourse(classroom)
  const pages = useClassroomPages(classroom)
  // A record without a role counts as a guest's, which leaves out whatever asks for membership.
  const { id, name, role = ClassroomRole.GUEST, courseID, collegeClassroomID } = classroom
  const here = { classroomID: id, classroomName: name }
  const runs = mayInClassroom(role, 'run')
  // Membership is wider than the right to run: students, tutors and analysts pass here too, while
  // editing, adding students and archiving hang on the run right.
  const isMember = role !== ClassroomRole.GUEST
  const isStudent = role === ClassroomRole.SUBSCRIBER
  return [
    runs && {
      text: 'Edit Info',
      icon: 'create-outline',
      onPress: () => moves.goTo('CreateEnterpriseClassroom', { classroomID: id, selectedCourse: null }),
    },
    isMember && {
      text: 'Time Table',
      icon: 'calendar-outline',
      onPress: () => moves.goTo('Schedule', here),
    },
    isMember && pages.tutors(role === ClassroomRole.TUTOR || isStudent ? 'View Tutors' : 'Manage Tutors'),
    ...pages.teaching,
    pages.attendance('Attendance Report'),
    isStudent && {
      text: 'Rate Your Tutor',
      icon: 'star-outline',
      onPress: () =>
        moves.goTo('AddTutorReviewRating', { classroomId: id, canShowTutorsListPageOnBack: true }),
    },
    runs && {
      text: 'Manage Team',
      icon: 'briefcase-outline',
      onPress: () => moves.goTo('ManageTeam', { id, isCourse: false, fromCourseDraft: false }),
    },
    runs && {
      text: 'Add Students',
      icon: 'person-add-outline',
      // Both parents go along with the id, and either may be undefined for a classroom that stands
      // alone.
      onPress: () => moves.goTo('AddStudents', { classroomID: id, courseID, collegeClassroomID }),
    },
    up ?? false,
    runs && { text: 'Archive', icon: 'archive-outline', onPress: archive },
  ]
}
