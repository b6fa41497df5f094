import { sameId } from '@/core/common/ids'
import { auth, getActiveClassroomID, getActiveCourseID, getActivePersonalChatID } from '@/core/user/session'
import type { PushData } from '@/records/push'
import { navigationRef } from '@/ui/navigation/moves'
import { root } from './state'

const showsOwn = () =>
  !!(navigationRef.getCurrentRoute()?.params as { isMyprofile?: boolean } | undefined)?.isMyprofile

/** Whether the user is already looking at what a message tells. */
export function isSeen(data: PushData): boolean {
  const { pageName, liveClassroomData } = root.get()
  switch (data.type) {
    case 'user_chat_message':
      return pageName === 'ChatSingleView' && sameId(getActivePersonalChatID(), data.chat_id)
    case 'classroom_chat':
      return pageName === 'ClassroomMessages' && sameId(getActiveClassroomID(), data.classroom_id)
    case 'classroom_live':
      return sameId(data.uID, auth.id) || sameId(liveClassroomData?.classroom.id, data.classroom_id)
    case 'course_enquiry':
      return pageName === 'CourseEnquiries' && sameId(getActiveCourseID(), data.course_id)
    case 'join_to_course':
      return pageName === 'CourseStudents' && sameId(getActiveCourseID(), data.course_id)
    case 'certificate_alert':
      // Somebody else's tell nothing about the user's own.
      return pageName === 'Certifications' && showsOwn()
    case 'notice_board':
      return pageName === 'NoticeBoard'
    case 'notification':
      return pageName === 'Notifications'
    default:
      return false
  }
}
