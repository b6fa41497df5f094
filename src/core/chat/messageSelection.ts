import { mayInClassroom } from '@/core/user/rights'
import { useSyncExternalStore } from 'react'
import { writeClipboard } from '@/platform/clipboard'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import { somethingWrong } from '@/core/services/failure'
import { subject } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { MessageAttachObservables } from '@/core/hubs/messageAttachObservables'
import { sameId } from '@/core/common/ids'
import { onNewUser, user } from '@/core/user/session'
import { serverTime } from '@/core/common/times'
import { showFailure, showToast } from '@/core/common/toast'

/**
 * Names one chat. Chats can lie open on top of each other, so each has its own selection and reply, which its
 * pieces follow with `useSelection`. Calls without a chat share one selection, which the app-wide pairs announce.
 */
export interface ChatKey {
  kind: 'classroom' | 'personal'
  id: Id
}

export interface Selection {
  messages: readonly ChatMessageRecord[]
  /** The message that the next one answers. */
  replyTo: ChatMessageRecord | undefined
}

const empty: Selection = { messages: [], replyTo: undefined }
const selections = new Map<string, Selection>()
const changes = subject<void>(false)

const nameOf = (chat: ChatKey | undefined) => (chat ? `${chat.kind}/${chat.id}` : '')
const selectionOf = (chat: ChatKey | undefined) => selections.get(nameOf(chat)) ?? empty

function change(chat: ChatKey | undefined, patch: Partial<Selection>) {
  selections.set(nameOf(chat), { ...selectionOf(chat), ...patch })
  changes.publish()
}

onNewUser(() => {
  selections.clear()
  changes.publish()
})

function subscribe(changed: () => void) {
  const subscription = changes.source.subscribe(changed)
  return () => subscription.unsubscribe()
}

/** What is selected and answered in one chat; the component redraws when it changes. */
export function useSelection(chat: ChatKey): Selection {
  const read = () => selectionOf(chat)
  return useSyncExternalStore(subscribe, read, read)
}

const isNumber = ({ messageID }: ChatMessageRecord) => /^\d+$/.test(String(messageID))

/** Numbered messages come first, by number; the others in the order in which they were selected. */
const inOrder = (messages: ChatMessageRecord[]) => [
  ...messages.filter(isNumber).sort((a, b) => Number(a.messageID) - Number(b.messageID)),
  ...messages.filter((message) => !isNumber(message)),
]

function select(chat: ChatKey | undefined, messages: ChatMessageRecord[]) {
  change(chat, { messages: inOrder(messages) })
  if (!chat) ClassroomPageObservables.triggerselectedMsgsCountObservables(messages.length)
}

export const isMesssagesSelected = (chat?: ChatKey): boolean => selectionOf(chat).messages.length > 0

/** Starts a selection; false when there is one already. */
export function onMessageLongPress(message: ChatMessageRecord, chat?: ChatKey): boolean {
  if (isMesssagesSelected(chat)) return false
  select(chat, [message])
  return true
}

/** Adds the message to the selection or takes it out; false when there is none, and the tap is an ordinary one. */
export function onMessagePress(message: ChatMessageRecord, chat?: ChatKey): boolean {
  if (!isMesssagesSelected(chat)) return false
  const { messages } = selectionOf(chat)
  const others = messages.filter(({ messageID }) => !sameId(messageID, message.messageID))
  select(chat, others.length < messages.length ? others : [...others, message])
  return true
}

/** Takes a message out that has been deleted; one that isn't selected changes nothing. */
export function unselectMessage({ messageID }: ChatMessageRecord, chat?: ChatKey) {
  const { messages } = selectionOf(chat)
  const others = messages.filter((message) => !sameId(message.messageID, messageID))
  if (others.length < messages.length) select(chat, others)
}

export const clearSelectedMessages = (chat?: ChatKey): void => change(chat, { messages: [] })

export function unselectAllMessages(chat?: ChatKey) {
  clearSelectedMessages(chat)
  if (chat) return
  ClassroomPageObservables.triggerselectedMsgsCountObservables(0)
  ClassroomPageObservables.triggerUnSelectAllMessagesObservables(true)
}

/** Sets the message that the next one answers, or none. */
export function replyTo(message: ChatMessageRecord | undefined, chat?: ChatKey) {
  if (chat) change(chat, { replyTo: message })
  else MessageAttachObservables.triggerSelectedMessageToReplyObservable(message)
}

export const getReplyTo = (chat: ChatKey): ChatMessageRecord | undefined => selectionOf(chat).replyTo

export const replyToSelectedMessage = (chat?: ChatKey): void => replyTo(selectionOf(chat).messages[0], chat)

/** A text, or what was written under a file. */
const textOf = ({ body }: ChatMessageRecord): string =>
  (typeof body?.message === 'string' && !body.document ? body.message : body?.description) ?? ''

export const canShowCopyMsgButton = (chat?: ChatKey): boolean =>
  selectionOf(chat).messages.every((message) => !!textOf(message))

export function copyMessageToClipboard(chat?: ChatKey) {
  const { messages } = selectionOf(chat)
  const lines = messages
    .filter(textOf)
    .map(
      (message) =>
        `${message.author?.firstName ?? ''} ${message.author?.lastName ?? ''} : ${textOf(message)}\n`,
    )
  const text = messages.length === 1 ? textOf(messages[0]!) : lines.join('')
  if (!text) return
  writeClipboard(text).then(
    () => showToast('Message copied'),
    () => showFailure(somethingWrong),
  )
}

let lastDeleted: Id | undefined
/** The newest personal message that this user has just deleted: its chat may then go back to an older one. */
export const getLastMessageDeleted = () => lastDeleted
export const setLastMessageDeleted = (id: Id | undefined) => void (lastDeleted = id)

export function deleteSelectedMessages(page: 'classroom-chat' | 'user-chat', chatID: Id, chat?: ChatKey) {
  const messages = [...selectionOf(chat).messages]
  if (page === 'user-chat') {
    const time = (message: ChatMessageRecord) => serverTime(message.time)?.getTime() ?? 0
    setLastMessageDeleted([...messages].sort((a, b) => time(b) - time(a))[0]?.messageID)
  }
  ClassroomPageObservables.triggerDeletedMessagesObservables({ chatID, page, messages })
  unselectAllMessages(chat)
}

export const canShowDeleteChatButton = (chat?: ChatKey): boolean =>
  selectionOf(chat).messages.every(({ author }) => sameId(author?.id, user.id))

export const canShowDeleteMsgButton = (role: string | undefined, chat?: ChatKey): boolean =>
  mayInClassroom(role, 'run') || canShowDeleteChatButton(chat)

const colours = [
  '#893e3e',
  '#141414',
  '#add827',
  '#f498ad',
  '#ba160c',
  '#3aa8c1',
  '#5b39c6',
  '#ffb3b3',
  '#70db70',
  '#ff9900',
]
/** The colour of an author, or of the bar beside a quoted message. */
export const getRandomColor = (id: Id | undefined): string => colours[Number(id) % 10] ?? '#222c31'

// The same hues, dark enough to be read on a bubble.
const inks = [
  '#893e3e',
  '#141414',
  '#56700a',
  '#b02a55',
  '#ba160c',
  '#1a6a7d',
  '#5b39c6',
  '#a14444',
  '#257425',
  '#8f5200',
]
export const getNameColor = (id: Id | undefined): string => inks[Number(id) % 10] ?? '#222c31'
