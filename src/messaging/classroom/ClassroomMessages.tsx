import { useMemo, useState } from 'react'
import { useRecord } from '@/core/kept/cache'
import { getTotalUnseenClassroomMessages } from '@/core/kept/classroomTotals'
import { ClassroomRole } from '@/core/common/enums'
import { ChatBody } from '@/messaging/chat/ChatBody'
import type { ChatTarget } from '@/messaging/chat/target'
import type { Id } from '@/records/common'
import { classroomChat } from './classroomChat'

/** The chat of a classroom, a tab of its page. The page has loaded the classroom before. */
export function ClassroomMessages({ classroom: id }: { classroom: Id }) {
  const { role, archive } = useRecord('classroom', id) ?? {}
  const [service] = useState(() => classroomChat(id))
  // The chat marks them as seen as soon as it opens.
  const [unread] = useState(() => getTotalUnseenClassroomMessages(id) ?? 0)
  const canWrite = !archive && role !== ClassroomRole.ANALYST
  const chat = useMemo<ChatTarget>(
    () => ({ kind: 'classroom', id, unread, role, canWrite }),
    [id, unread, role, canWrite],
  )
  return <ChatBody chat={chat} service={service} empty="No Messages" />
}
