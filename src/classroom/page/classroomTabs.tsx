/*
 * Describes a classroom's tabs as data for the tab view. The record's id goes to the contents of
 * the tabs, its role decides whether the Students tab is there, and the record as a whole goes to
 * `badgeOf` for the badges. Nothing is drawn here: `draw` and `badge` are functions that run when
 * the tab view calls them.
 */
import { mayInClassroom } from '@/core/user/rights'
import { ClassroomAssessments } from '@/assessments'
import { ClassroomAssignments } from '@/assignments'
import { ClassroomSubscribers } from '@/classroom/students/ClassroomSubscribers'
import { ClassroomMessages } from '@/messaging'
import type { ClassroomRecord } from '@/records/classroom'
import { ClassroomResources } from '@/resources'
import { badgeOf } from '@/ui/data/waiting'
import type { Tab } from '@/ui/TabPages'

export type ClassroomTab =
  | 'ClassroomResources'
  | 'ClassroomMessages'
  | 'ClassroomAssessments'
  | 'ClassroomAssignments'
  | 'ClassroomSubscribers'

/** The tabs of a classroom, with what waits in them for its reader. */
export function classroomTabs(classroom: ClassroomRecord): Tab<ClassroomTab>[] {
  // Role and id are read once for each call, and `when` is a finished value, not a function. After
  // a change of role or of what waits, the list has to be built again from the new record.
  const { id, role } = classroom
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
      // Whether the tab is open is known only to the tab view, so it is passed in at drawing time.
      badge: (isOpen) => badgeOf(classroom, 'messages', isOpen),
      draw: () => <ClassroomMessages classroom={id} />,
    },
    {
      route: 'ClassroomAssessments',
      label: 'Assessments',
      icon: ['book', 'book-outline'],
      badge: (isOpen) => badgeOf(classroom, 'assessments', isOpen),
      draw: () => <ClassroomAssessments classroom={id} />,
    },
    {
      route: 'ClassroomAssignments',
      label: 'Assignments',
      icon: ['create', 'create-outline'],
      badge: (isOpen) => badgeOf(classroom, 'assignments', isOpen),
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
