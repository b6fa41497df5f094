/*
 * Serves one-to-one conversations between two people: listing and opening them, sending messages,
 * tracking what is unseen, and deleting. A request reaches the caller's own conversations through
 * mine or open, changes the shared Chat, and has tell pass the new state on to those concerned.
 * Both people share one list of messages, but each has their own cleared set and unseen count, so
 * viewChat builds its view per person.
 */
import type { Call } from '../kernel/call'
import { Chat, compose, type Compose, type Message } from '../kernel/chat'
import { page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { World } from '../kernel/world'
import { personalChats, type PersonalChat } from '../seed/chats'
import { people } from '../seed/people'
import { viewMessage } from '../shared/message'
import { viewPerson } from '../shared/people'

/** What is left of a conversation for somebody who has deleted it once. */
const messagesFor = ({ chat, cleared }: PersonalChat, user: number): Message[] =>
  chat.messages.filter((message) => !cleared.get(user)?.has(message))

/**
 * Describes the conversation as one user sees it. The first message that messagesFor leaves counts
 * as the latest, so chat.messages has to run from newest to oldest. With none left, lastMessage is
 * null and the time is that of the conversation itself.
 */
function viewChat(world: World, personal: PersonalChat, user: number) {
  const { id, users, chat, time } = personal
  const [last] = messagesFor(personal, user)
  return {
    id,
    userInfo: viewPerson(
      world,
      users.find((one) => one !== user)!,
    ),
    lastMessage: last ? viewMessage(world, chat, last) : null,
    lastUpdatedTime: last?.time ?? time,
    unseenMessages: chat.unseen.get(user) ?? 0,
  }
}

const mine = ({ world, user }: Call) =>
  [...personalChats(world).values()].filter(({ users }) => users.includes(user.id))

/**
 * An unknown id gives 404, and a conversation between two other people gives 403.
 */
function open({ world, user }: Call, id: number): PersonalChat {
  const personal = personalChats(world).get(id) ?? refuse(404, 'Chat not found')
  return personal.users.includes(user.id) ? personal : refuse(403, 'Access denied')
}

/**
 * The view is built for each receiver's id, because the other person, the unseen count and the
 * cleared messages differ between the two sides.
 */
function tellChat(world: World, personal: PersonalChat, users: number[] = personal.users, gone = false) {
  tell(world, users, 'user-chat', ({ id }) => ({ chat: viewChat(world, personal, id), delete: gone }))
}

function tellMessage(world: World, { id, users, chat }: PersonalChat, message: Message, gone = false) {
  const view = viewMessage(world, chat, message)
  tell(world, users, 'user-message', () => ({ chatID: id, message: view, delete: gone }))
  return view
}

/**
 * Turns a compose function into a route handler. The message is added before tellChat runs, so the
 * view sent out can already show it as lastMessage.
 */
const send =
  (make: Compose) =>
  (call: Call, { id }: { id: number }) => {
    const personal = open(call, id)
    const message = personal.chat.add(make(call, personal.chat), personal.users)
    const view = tellMessage(call.world, personal, message)
    tellChat(call.world, personal)
    return view
  }

service('user-service', {
  'GET /v1/enterprise/{enterprise}/chat/:index/:size': (call, at) => {
    const view = (personal: PersonalChat) => viewChat(call.world, personal, call.user.id)
    // Conversations with nothing left to show the caller, new or deleted, are dropped before
    // paging so that they take up no places on a page.
    const chats = mine(call)
      .map(view)
      .filter(({ lastMessage }) => lastMessage)
    return page(
      chats.toSorted((a, b) => b.lastUpdatedTime.localeCompare(a.lastUpdatedTime)),
      at,
      (chat) => chat,
    )
  },
  // Two people who have not talked yet get an empty conversation.
  'GET /v1/enterprise/{enterprise}/chat/:other': (call, { other }) => {
    const { world, user } = call
    // Has to come before the search below: the caller is in each of their own conversations, so
    // their own id would match the first one.
    if (other === user.id) refuse(400, 'Bad Request')
    people(world).need(other, 'User Not Found')
    let personal = mine(call).find(({ users }) => users.includes(other))
    if (!personal) {
      const id = world.newId()
      const chat = new Chat(() => [])
      personal = { id, users: [user.id, other], chat, time: world.time(), cleared: new Map() }
      personalChats(world).set(id, personal)
    }
    return viewChat(world, personal, user.id)
  },
  'GET /v1/enterprise/{enterprise}/chat/message/unseen': (call) => ({
    count: mine(call).reduce((sum, { chat }) => sum + (chat.unseen.get(call.user.id) ?? 0), 0),
  }),
  'GET /v1/chat/:id/history': (call, { id }) => viewChat(call.world, open(call, id), call.user.id),

  'GET /v1/enterprise/{enterprise}/chat/:id/message/:index/:size': (call, { id, ...at }) => {
    const personal = open(call, id)
    return page(messagesFor(personal, call.user.id), at, (message) =>
      viewMessage(call.world, personal.chat, message),
    )
  },
  'GET /v1/enterprise/chat/:id/message/seen': (call, { id }) => {
    const personal = open(call, id)
    // delete returns true only if there was an entry, so a repeated call sends nothing. The other
    // person's view has not changed, so only the caller is told.
    if (personal.chat.unseen.delete(call.user.id)) tellChat(call.world, personal, [call.user.id])
    return { message: 'Ok' }
  },

  'POST /v1/enterprise/{enterprise}/chat/:id/message/text': send(compose.text),
  'POST /v1/enterprise/{enterprise}/chat/:id/message/website-link': send(compose.link(5)),
  'POST /v1/enterprise/{enterprise}/chat/:id/message/youtube-link': send(compose.link(6)),
  'POST /v1/enterprise/{enterprise}/chat/:id/message/image': send(compose.file('file')),
  'POST /v1/enterprise/{enterprise}/chat/:id/message/document': send(
    compose.file('file', { document: true }),
  ),
  'POST /v1/enterprise/{enterprise}/chat/:id/message/video': send(compose.file('video')),
  'POST /v1/enterprise/{enterprise}/chat/:id/message/audio': send(compose.file('audio')),

  'POST /v1/enterprise/chat/messages/delete': (call) => {
    const { world, user, body } = call
    if (!Array.isArray(body)) refuse(400, 'Bad Request')
    // The whole list is looked up and its authors checked before anything changes, so one unknown
    // id or one message by somebody else leaves them all in place.
    const found = body.map((id) => {
      for (const personal of mine(call)) {
        const message = personal.chat.find(id)
        if (message) return { personal, message }
      }
      return refuse(404, 'Message not found')
    })
    if (found.some(({ message }) => message.author !== user.id)) refuse(403, 'Access denied')
    for (const { personal, message } of found) {
      tellMessage(world, personal, message, true)
      personal.chat.remove(message)
    }
    // Comes after the removals so that lastMessage is up to date. The Set sends one chat update
    // for three messages deleted from the same conversation.
    for (const personal of new Set(found.map((one) => one.personal))) tellChat(world, personal)
    return { message: 'Messages deleted successfully' }
  },
  'DELETE /v1/enterprise/chat/:id': (call, { id }) => {
    const { world, user } = call
    const personal = open(call, id)
    tellChat(world, personal, [user.id], true)
    // A copy of the list as it is now, so later messages are not in it. After a conversation of
    // three messages is deleted and a fourth arrives, messagesFor gives this user just the fourth,
    // and the conversation is listed again. The other person's view stays as it was.
    personal.cleared.set(user.id, new Set(personal.chat.messages))
    personal.chat.unseen.delete(user.id)
    return { message: 'Chat deleted successfully' }
  },
})
