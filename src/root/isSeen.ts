import { sameId } from '@/core/common/ids'
import { ofPush } from '@/core/common/ofPush'
import { auth, getActiveClassroomID, getActiveCourseID, getActivePersonalChatID } from '@/core/user/session'
import type { PushData, PushKind } from '@/records/push'
import { navigationRef } from '@/ui/navigation/moves'
import { root } from './state'

const showsOwn = () =>
  !!(navigationRef.getCurrentRoute()?.params as { isMyprofile?: boolean } | undefined)?.isMyprofile

const isOpen = (page: string) => root.get().pageName === page
const never = () => false

const seen: Record<PushKind, (data: PushData) => boolean> = {
  user_chat_message: ({ chat_id }) => isOpen('ChatSingleView') && sameId(getActivePersonalChatID(), chat_id),
  classroom_chat: ({ classroom_id }) =>
    isOpen('ClassroomMessages') && sameId(getActiveClassroomID(), classroom_id),
  classroom_live: ({ uID, classroom_id }) =>
    sameId(uID, auth.id) || sameId(root.get().liveClassroomData?.classroom.id, classroom_id),
  add_to_classroom: never,
  course_enquiry: ({ course_id }) => isOpen('CourseEnquiries') && sameId(getActiveCourseID(), course_id),
  join_to_course: ({ course_id }) => isOpen('CourseStudents') && sameId(getActiveCourseID(), course_id),
  add_to_course: never,
  // Somebody else's tell nothing about the user's own.
  certificate_alert: () => isOpen('Certifications') && showsOwn(),
  notice_board: () => isOpen('NoticeBoard'),
  notification: () => isOpen('Notifications'),
}

/** Whether the user is already looking at what a message tells. */
export const isSeen = (data: PushData): boolean => !!ofPush(seen, data)?.(data)
