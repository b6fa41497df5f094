import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { deliver } from '@/core/services/attempt'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { getReplyTo, replyTo, unselectMessage } from '@/core/chat/messageSelection'
import { auth } from '@/core/user/session'
import type { ChatEvent } from '@/core/hubs/chatMessages'
import type { ChatMessageRecord } from '@/records/chat'
import { usePagedList } from '@/ui/data/usePagedList'
import { noteMessages } from './composer/drafts'
import { removeCopy } from './files/copies'
import { caughtUp, holds, lackedBy, withNew, without, type Messages } from './order'
import type { ChatService, ChatTarget } from './target'
import { allRead, unreadAtOpening, withArrived, withoutDeleted } from './unread'

/** So many pages are brought up to date after a break, at most. */
const mostPages = 5

type Edit = (messages: Messages) => Messages

const isMine = ({ author }: ChatMessageRecord) => sameId(author?.id, auth.id)

/** The messages of an open chat, kept current, and how many of them are unread. */
export function useMessages(chat: ChatTarget, service: ChatService, isWatched: boolean) {
  const list = usePagedList<ChatMessageRecord>({
    key: ['messages', chat.kind, chat.id],
    fresh: true,
    load: service.load,
    size: service.size,
    id: ({ messageID }) => messageID,
    nextWhile: 'below',
    reconnected: false,
  })
  const [unread, setUnread] = useState(() => unreadAtOpening(chat, []))
  const [hidden, setHidden] = useState<Messages>([])

  const [isCounted, setIsCounted] = useState(false)
  if (list.loaded && !isCounted) {
    setIsCounted(true)
    if (chat.kind === 'personal') setUnread(unreadAtOpening(chat, list.rows))
  }

  useLayoutEffect(() => {
    if (list.loaded) noteMessages({ kind: chat.kind, id: chat.id }, list.rows)
  }, [chat.kind, chat.id, list.loaded, list.rows])

  const wasAway = useRef(false)
  useEffect(() => {
    if (!isWatched || (wasAway.current && chat.kind === 'classroom')) setUnread(allRead)
    if (isWatched) service.markSeen()
    wasAway.current = !isWatched
  }, [isWatched, service, chat.kind])

  /** What happens while the newest page is being asked for again: the reply may not know of it. */
  const meanwhile = useRef<Edit[]>(undefined)
  useEffect(() => () => void (meanwhile.current = undefined), [])
  function change(edit: Edit) {
    meanwhile.current?.push(edit)
    list.change(edit)
  }

  /** Takes note of new messages, the newest first. */
  function onArrived(messages: Messages) {
    const [newest] = messages
    if (!newest) return
    setUnread((now) =>
      messages.reduceRight(
        (before, message) => withArrived(chat, before, { message, isMine: isMine(message), isWatched }),
        now,
      ),
    )
    if (isWatched && (chat.kind === 'personal' || !messages.every(isMine))) service.markSeen()
    service.onNewest?.(newest)
  }

  function onGone(message: ChatMessageRecord) {
    setUnread((now) => withoutDeleted(now, message))
    unselectMessage(message, chat)
    if (sameId(getReplyTo(chat)?.messageID, message.messageID)) replyTo(undefined, chat)
    removeCopy(message)
  }

  const onEvent = useEffectEvent(({ message, gone }: ChatEvent) => {
    if (gone) {
      change((messages) => without(messages, message))
      return onGone(message)
    }
    let isNew = false
    change((messages) => {
      isNew = !holds(messages, message)
      return withNew(messages, message)
    })
    if (isNew) onArrived([message])
  })
  useLayoutEffect(() => service.listen((event) => onEvent(event)), [service])

  /** The channel was down: events may have been missed. */
  async function catchUp() {
    if (!list.loaded) return
    const edits: Edit[] = (meanwhile.current = [])
    const pages = Math.min(mostPages, Math.ceil(list.rows.length / service.size) || 1)
    const reply = await deliver(() => service.load(0, pages * service.size), 3)
    if (!reply || edits !== meanwhile.current) return
    meanwhile.current = undefined
    const { body, length } = reply
    let before: Messages = []
    let now: Messages | undefined
    list.change((messages) => {
      before = messages
      const joined = caughtUp(messages, body, body.length >= length)
      now = joined && edits.reduce((held, edit) => edit(held), joined)
      return now ?? messages
    })
    if (!now) {
      if (isWatched) service.markSeen()
      return list.refresh()
    }
    lackedBy(before, now).forEach(onGone)
    // The answer may reach further back than what was held: older messages haven't arrived.
    const known = now.findLastIndex((message) => holds(before, message))
    onArrived(lackedBy(known < 0 ? now : now.slice(0, known), before))
  }
  useObservable(observables.getSocketReconnectionObservable, () => void catchUp())

  useObservable(ClassroomPageObservables.getDeleteMessageObservables, ({ chatID, page, messages }) => {
    // The same chat may lie open once more below.
    const isThis =
      page === (chat.kind === 'classroom' ? 'classroom-chat' : 'user-chat') && sameId(chatID, chat.id)
    if (!isThis || !isWatched) return
    service.remove(messages, (message) => {
      setHidden((now) => [...now, message])
      return () => setHidden((now) => without(now, message))
    })
  })

  const messages = useMemo(
    () => hidden.reduce<Messages>((shown, message) => without(shown, message), list.rows),
    [list.rows, hidden],
  )
  return { ...list, messages, unread: unread.count }
}
