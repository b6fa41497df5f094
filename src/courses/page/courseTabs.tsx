/*
 * Builds the list of tabs for a course's page. Each entry carries its own condition in "when" and
 * draws its page through a function, so nothing of a page is created while the list is built. The
 * conditions combine three facts: whether the course is live or recorded, whether the institution
 * is a college, and whether the reader is a subscriber.
 */
import { mayInCourse } from '@/core/user/rights'
import type { Words } from '@/core/common/words'
import { ClgClassrooms } from '@/college'
import { CourseEnquiries } from '@/courses/enquiries/CourseEnquiries'
import { CourseContents } from '@/courses/path/CourseContents'
import { CourseStudents } from '@/courses/students/CourseStudents'
import { ClassroomPackage, CourseRole, CourseTypes } from '@/core/common/enums'
import { CoursePayments } from '@/payments'
import type { CourseRecord } from '@/records/course'
import { CourseResources } from '@/resources'
import type { Tab } from '@/ui/TabPages'
import { CourseClassrooms } from './CourseClassrooms'

/** The tabs of a course, by its kind and what its reader is in it. */
export function courseTabs(course: CourseRecord, words: Words, isCollege: boolean): Tab[] {
  // The role may be missing, and then the reader isn't counted as a student below.
  const { id, courseType, paymentPlan, role } = course
  // Whatever isn't marked as recorded counts as live, a course without a type included.
  const isLive = courseType !== CourseTypes.RECORDED
  const isStudent = role === CourseRole.SUBSCRIBER
  // All entries are returned, the unfit ones with a false "when", so the order here is the order
  // of the tabs. A subscriber of a free live course outside a college gets only the classrooms; an
  // administrator of a recorded course with a paid plan gets students, contents and payments.
  return [
    {
      route: 'CourseStudents',
      label: 'Students',
      icon: ['people', 'people-outline'],
      when: !isStudent,
      draw: () => <CourseStudents course={id} />,
    },
    {
      route: 'ClgClassrooms',
      label: words.clg_classrooms,
      icon: ['easel', 'easel-outline'],
      when: isLive && isCollege && mayInCourse(role, 'look'),
      draw: () => <ClgClassrooms batchId={id} />,
    },
    {
      route: 'CourseClassrooms',
      label: `${words.classroom}s`,
      icon: ['easel', 'easel-outline'],
      when: isLive && (!isCollege || isStudent),
      // In a college this list is left to the students; others there depend on the college's own
      // classroom tab above.
      draw: () => <CourseClassrooms course={id} />,
    },
    {
      route: 'CourseResources',
      label: 'Resources',
      icon: ['folder-open', 'folder-outline'],
      when: isLive && !isStudent,
      draw: () => <CourseResources course={id} />,
    },
    {
      route: 'CourseContents',
      label: 'Contents',
      icon: ['list', 'list-outline'],
      when: !isLive,
      draw: () => <CourseContents course={course} />,
    },
    {
      route: 'CoursePayments',
      label: 'Payments',
      icon: ['wallet', 'wallet-outline'],
      when: paymentPlan !== ClassroomPackage.FREE,
      // A course without any payment plan differs from FREE as well, so it has this tab.
      draw: () => <CoursePayments course={course} />,
    },
    {
      route: 'CourseEnquiries',
      label: 'Enquiry',
      icon: ['help-circle', 'help-circle-outline'],
      when: isLive && !isStudent,
      draw: () => <CourseEnquiries course={id} />,
    },
  ]
}
