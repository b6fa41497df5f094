import { useIsFocused } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { useRecord } from '@/core/kept/cache'
import { getTotalUnseenClassroomMessages } from '@/core/common/classroomCounts'
import { ClassroomRole } from '@/core/common/enums'
import { ChatBody } from '@/messaging/chat/ChatBody'
import type { ChatTarget } from '@/messaging/chat/target'
import type { Id } from '@/records/common'
import { useTabBadge } from '@/ui/useTabBadge'
import { classroomChat } from './classroomChat'

/** The chat of a classroom, a tab of its page. The page has loaded the classroom before. */
export function ClassroomMessages({ classroom: id }: { classroom: Id }) {
  const isFocused = useIsFocused()
  const { role, archive, unseenMessages } = useRecord('classroom', id) ?? {}
  const [service] = useState(() => classroomChat(id))
  const [unread] = useState(() => getTotalUnseenClassroomMessages(id) ?? 0)
  const canWrite = !archive && role !== ClassroomRole.ANALYST
  const chat = useMemo<ChatTarget>(
    () => ({ kind: 'classroom', id, unread, role, canWrite }),
    [id, unread, role, canWrite],
  )
  useTabBadge('Messages', isFocused ? 0 : (unseenMessages ?? 0))
  return <ChatBody chat={chat} service={service} empty="No Messages" />
}
