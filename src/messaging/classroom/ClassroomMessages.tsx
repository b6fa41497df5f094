import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useMemo, useState } from 'react'
import { useRecord } from '@/core/cache'
import { getTotalUnseenClassroomMessages } from '@/core/classroomCounts'
import { ClassroomRole } from '@/core/enums'
import { ChatBody } from '@/messaging/chat/ChatBody'
import type { ChatTarget } from '@/messaging/chat/target'
import type { Id } from '@/records/common'
import { badgeText } from '@/ui/Badge'
import { classroomChat } from './classroomChat'

/** The chat of a classroom, a tab of its page. The page has loaded the classroom before. */
export function ClassroomMessages({ classroom: id }: { classroom: Id }) {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const { role, archive, unseenMessages } = useRecord('classroom', id) ?? {}
  const [service] = useState(() => classroomChat(id))
  const [unread] = useState(() => getTotalUnseenClassroomMessages(id) ?? 0)
  const canWrite = !archive && role !== ClassroomRole.ANALYST
  const chat = useMemo<ChatTarget>(
    () => ({ kind: 'classroom', id, unread, role, canWrite }),
    [id, unread, role, canWrite],
  )
  const badge = isFocused || !unseenMessages ? undefined : badgeText(unseenMessages)
  useEffect(() => navigation.setOptions({ tabBarBadge: badge }), [navigation, badge])
  return <ChatBody chat={chat} service={service} empty="No Messages" />
}
