import { mayInClassroom } from '@/core/user/rights'
import { ClassroomAssessments } from '@/assessments'
import { ClassroomAssignments } from '@/assignments'
import { ClassroomSubscribers } from '@/classroom/students/ClassroomSubscribers'
import { ClassroomRole } from '@/core/common/enums'
import { ClassroomMessages } from '@/messaging'
import type { ClassroomRecord } from '@/records/classroom'
import { ClassroomResources } from '@/resources'
import type { Tab } from '@/ui/TabPages'

/** The tabs of a classroom, with what waits in them for its reader. */
export function classroomTabs(classroom: ClassroomRecord): Tab[] {
  const { id, role, unseenMessages, notAttendedAssessments, notAttendedAssignments } = classroom
  const isStudent = role === ClassroomRole.SUBSCRIBER
  return [
    {
      route: 'ClassroomResources',
      label: 'Resources',
      icon: ['folder-open', 'folder-outline'],
      draw: () => <ClassroomResources classroom={id} />,
    },
    {
      route: 'ClassroomMessages',
      label: 'Messages',
      icon: ['chatbubbles', 'chatbubbles-outline'],
      badge: unseenMessages,
      draw: () => <ClassroomMessages classroom={id} />,
    },
    {
      route: 'ClassroomAssessments',
      label: 'Assessments',
      icon: ['book', 'book-outline'],
      badge: isStudent ? notAttendedAssessments : undefined,
      draw: () => <ClassroomAssessments classroom={id} />,
    },
    {
      route: 'ClassroomAssignments',
      label: 'Assignments',
      icon: ['create', 'create-outline'],
      badge: isStudent ? notAttendedAssignments : undefined,
      draw: () => <ClassroomAssignments classroom={id} />,
    },
    {
      route: 'ClassroomSubscribers',
      label: 'Students',
      icon: ['people', 'people-outline'],
      when: mayInClassroom(role, 'look'),
      draw: () => <ClassroomSubscribers classroom={id} />,
    },
  ]
}
