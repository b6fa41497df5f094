import type { PushData } from '@/records/push'
import { routeOf, type Place } from './routeOf'

const tutor: Place = { page: 'Drawer', userId: 7, tutorProfile: true, canEditProfile: true }
const student: Place = { ...tutor, tutorProfile: false }
const chat = { type: 'classroom_chat', classroom_id: '3' }
const added = { type: 'add_to_classroom', classroom_id: '3' }
const enquiry = { type: 'course_enquiry', course_id: '5' }
const classroom = (type: string) => ['push', 'Classroom', { classroom: '3', notificationAction: type }]
const course = (type: string) => ['push', 'Course', { course: '5', notificationAction: type }]
const lists = ['goTo', 'CoursesAndClassrooms', { userId: 7, isMyprofile: true }]
const certificates = ['goTo', 'Certifications', { canEditProfile: true, userId: 7, isMyprofile: true }]
const home = ['home']

test.each<[string, PushData, Place, unknown[]]>([
  [
    'the classroom’s own page, for its chat',
    chat,
    { ...tutor, page: 'Classroom', activeClassroomID: 3 },
    [['tab', 'ClassroomMessages', { classroom: '3' }]],
  ],
  ['the classroom’s own page', added, { ...tutor, page: 'Classroom', activeClassroomID: 3 }, []],
  [
    'another classroom',
    chat,
    { ...tutor, page: 'Classroom', activeClassroomID: 4 },
    [home, classroom('classroom_chat')],
  ],
  [
    'a page over the classroom',
    added,
    { ...tutor, page: 'ClassroomInfo', activeClassroomID: 3 },
    [home, classroom('add_to_classroom')],
  ],
  ['the home', chat, tutor, [classroom('classroom_chat')]],
  ['a student’s home', added, student, [lists, classroom('add_to_classroom')]],
  ['a student’s lists', added, { ...student, page: 'CoursesAndClassrooms' }, [classroom('add_to_classroom')]],
  [
    'the course’s own page',
    enquiry,
    { ...tutor, page: 'Course', activeCourseID: 5 },
    [['tab', 'CourseEnquiries', { course: '5' }]],
  ],
  [
    'the course’s own page',
    { type: 'join_to_course', course_id: '5' },
    { ...tutor, page: 'Course', activeCourseID: 5 },
    [['tab', 'CourseStudents', { course: '5' }]],
  ],
  [
    'the course’s own page',
    { type: 'add_to_course', course_id: '5' },
    { ...tutor, page: 'Course', activeCourseID: 5 },
    [],
  ],
  [
    'the home, after the course was open',
    enquiry,
    { ...tutor, activeCourseID: 5 },
    [course('course_enquiry')],
  ],
  ['the home', { type: 'certificate_alert' }, tutor, [home, ['goTo', 'UserProfile'], certificates]],
  ['the own profile', { type: 'certificate_alert' }, { ...tutor, page: 'UserProfile' }, [certificates]],
  ['a student’s course', { type: 'certificate_alert' }, { ...student, page: 'Course' }, [home, certificates]],
  ['a classroom', { type: 'notice_board' }, { ...tutor, page: 'Classroom' }, [home, ['goTo', 'NoticeBoard']]],
  [
    'a student’s lists',
    { type: 'notice_board' },
    { ...student, page: 'CoursesAndClassrooms' },
    [home, ['goTo', 'NoticeBoard']],
  ],
  [
    'a student’s lists',
    { type: 'notification' },
    { ...student, page: 'CoursesAndClassrooms' },
    [['goTo', 'Notifications']],
  ],
  ['the home', { type: 'something_new' }, tutor, []],
  ['the home, without the id', { type: 'classroom_chat' }, tutor, []],
])('from %s, %j', (_, data, place, steps) => {
  expect(routeOf(data, place)).toEqual(steps)
})
