import { mayInClassroom } from '@/core/user/rights'
import { useNavigation } from '@react-navigation/native'
import { useGoToCourse } from '@/classroom/menu/useGoToCourse'
import { saveClassroom } from '@/core/kept/cache'
import { ClassroomRole } from '@/core/common/enums'
import { getEnterprise } from '@/core/user/session'
import type { ClassroomRecord } from '@/records/classroom'
import type { MenuEntry } from '@/ui/Menu'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** What can be done with a classroom, as far as its reader may. */
export function useInfoEntries(classroom: ClassroomRecord, archive: () => void): (MenuEntry | false)[] {
  const navigation = useNavigation<AppNavigation>()
  const up = useGoToCourse(classroom)
  const { id, name, role = ClassroomRole.GUEST, courseID, collegeClassroomID } = classroom
  const here = { classroomID: id, classroomName: name }
  const isAdmin = role === ClassroomRole.ADMIN
  const isMember = role !== ClassroomRole.GUEST
  const isStudent = role === ClassroomRole.SUBSCRIBER
  return [
    isAdmin && {
      text: 'Edit Info',
      icon: 'create-outline',
      onPress() {
        saveClassroom(classroom)
        goTo(navigation, 'CreateEnterpriseClassroom', { classroomID: id, selectedCourse: null })
      },
    },
    isMember && {
      text: 'Time Table',
      icon: 'calendar-outline',
      onPress: () => goTo(navigation, 'Schedule', here),
    },
    isMember && {
      text: role === ClassroomRole.TUTOR || isStudent ? 'View Tutors' : 'Manage Tutors',
      icon: 'people-outline',
      onPress: () => goTo(navigation, 'ManageTutor', { classroom }),
    },
    mayInClassroom(role, 'teach') && {
      text: 'Add Attendance',
      icon: 'checkbox-outline',
      onPress: () => goTo(navigation, 'AddClassAttendance', here),
    },
    !getEnterprise().features?.enableCollegeHierarchy && {
      text: 'Lesson Plan',
      icon: 'list',
      onPress: () => goTo(navigation, 'ClassroomLessonPlan', { classroomID: id }),
    },
    {
      text: 'Student Participation',
      icon: 'stats-chart-outline',
      onPress: () => goTo(navigation, 'StudentPartcipation', { classroomID: id, classroomRole: role }),
    },
    isMember && {
      text: 'Attendance Report',
      icon: 'clipboard-outline',
      onPress: () => goTo(navigation, 'ClassroomAttendance', here),
    },
    isStudent && {
      text: 'Rate Your Tutor',
      icon: 'star-outline',
      onPress: () =>
        goTo(navigation, 'AddTutorReviewRating', { classroomId: id, canShowTutorsListPageOnBack: true }),
    },
    isAdmin && {
      text: 'Manage Team',
      icon: 'briefcase-outline',
      onPress: () => goTo(navigation, 'ManageTeam', { id, isCourse: false, fromCourseDraft: false }),
    },
    isAdmin && {
      text: 'Add Students',
      icon: 'person-add-outline',
      onPress: () => goTo(navigation, 'AddStudents', { classroomID: id, courseID, collegeClassroomID }),
    },
    up ?? false,
    isAdmin && { text: 'Archive', icon: 'archive-outline', onPress: archive },
  ]
}
