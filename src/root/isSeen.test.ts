import {
  setActiveClassroomID,
  setActiveCourseID,
  setActivePersonalChatID,
  setAuth,
} from '@/core/user/session'
import type { PushData } from '@/records/push'
import { navigationRef } from '@/ui/navigation/moves'
import { isSeen } from './isSeen'
import { root } from './state'

const cases: [page: string, data: PushData, seen: boolean][] = [
  ['ChatSingleView', { type: 'user_chat_message', chat_id: '4' }, true],
  ['ChatSingleView', { type: 'user_chat_message', chat_id: '5' }, false],
  ['ClassroomMessages', { type: 'classroom_chat', classroom_id: '3' }, true],
  ['Notifications', { type: 'classroom_chat', classroom_id: '3' }, false],
  ['Home', { type: 'classroom_live', classroom_id: '9', uID: '1' }, true],
  ['Home', { type: 'classroom_live', classroom_id: '8', uID: '2' }, true],
  ['Home', { type: 'classroom_live', classroom_id: '9', uID: '2' }, false],
  ['CourseEnquiries', { type: 'course_enquiry', course_id: '6' }, true],
  ['CourseStudents', { type: 'join_to_course', course_id: '7' }, false],
  ['NoticeBoard', { type: 'notice_board' }, true],
  ['Classroom', { type: 'add_to_classroom', classroom_id: '3' }, false],
  ['', { type: 'notification' }, false],
]

test.each([true, false])('a new certificate is seen over the own list: %s', (isMyprofile) => {
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({
    key: 'c',
    name: 'Certifications',
    params: { userId: 1, isMyprofile, canEditProfile: true },
  })
  root.set({ pageName: 'Certifications' })
  expect(isSeen({ type: 'certificate_alert' })).toBe(isMyprofile)
})

test.each(cases)('on %s, %j is already seen: %s', (pageName, data, seen) => {
  setAuth({ id: 1, token: 't' })
  setActivePersonalChatID(4)
  setActiveClassroomID(3)
  setActiveCourseID(6)
  root.set({ pageName, liveClassroomData: { classroom: { id: 8 }, type: 'join' } })
  expect(isSeen(data)).toBe(seen)
})
