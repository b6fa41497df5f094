/*
 * Serves the chat of a classroom: reading pages of messages, marking them as seen, posting and
 * deleting. The posting routes share one handler that is given a maker for its kind of message; it
 * checks the role, stores the message, pushes it to the members and then refreshes the classroom
 * for the others. Each route enters the classroom before it touches the chat, so a caller who is
 * refused there changes nothing.
 */
import type { Call } from '../kernel/call'
import { compose, type Compose } from '../kernel/chat'
import { page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { classroomChat } from '../seed/chats'
import { enterClassroom, membersOf, tellClassroom } from '../shared/classroom'
import { viewMessage } from '../shared/message'

/** Analysts read along but don't write. */
const send =
  (make: Compose) =>
  (call: Call, { id }: { id: number }) => {
    const { world, user } = call
    const classroom = enterClassroom(call, id, 'ADMIN', 'BROADCASTER', 'FOLLOWER')
    const chat = classroomChat(world, id)
    const everybody = membersOf(world, classroom)
    // The maker runs before chat.add, so a body on which it throws leaves the chat as it was.
    const message = viewMessage(world, chat, chat.add(make(call, chat), everybody))
    tell(world, everybody, 'classroom_message', () => ({ channelID: id, message }))
    // The sender is left out here, since the response already carries the message.
    tellClassroom(
      world,
      classroom,
      everybody.filter((one) => one !== user.id),
    )
    return message
  }

service('classroom-service', {
  'GET /v1/classroom/:id/message/:index/:size': (call, { id, ...at }) => {
    enterClassroom(call, id)
    const chat = classroomChat(call.world, id)
    return page(chat.messages, at, (message) => viewMessage(call.world, chat, message))
  },
  'GET /v1/classroom/:id/message/seen': (call, { id }) => {
    const { world, user } = call
    const classroom = enterClassroom(call, id)
    // delete answers true only if the user was still listed as not having seen the chat, so a
    // repeated call tells nobody.
    if (classroomChat(world, id).unseen.delete(user.id)) tellClassroom(world, classroom, [user.id])
    return { message: 'Ok' }
  },

  'POST /v1/classroom/:id/message': send(compose.text),
  'POST /v1/classroom/:id/message/website-link': send(compose.link(5)),
  'POST /v1/classroom/:id/message/youtube-link': send(compose.link(6)),
  'POST /v1/classroom/:id/message/file/image': send(compose.file('file')),
  'POST /v1/classroom/:id/message/file/document': send(compose.file('file', { document: true })),
  'POST /v2/classroom/:id/message/video': send(compose.file('video')),
  'POST /v1/classroom/:id/messages/audio': send(compose.file('audio', { document: true })),
  'POST /v1/classroom/:id/messages/voice': send(compose.file('audio')),

  'DELETE /v1/classroom/:id/message/:message': (call, { id, message: messageID }) => {
    const { world, user } = call
    const classroom = enterClassroom(call, id)
    const chat = classroomChat(world, id)
    const message = chat.find(messageID) ?? refuse(404, 'Message not found')
    // Authors delete their own messages with whatever role let them in; for somebody else's
    // message a second, narrower check asks for ADMIN.
    if (message.author !== user.id) enterClassroom(call, id, 'ADMIN')
    // Deletions use the same event name as new messages, so this flag is what tells the two apart.
    const view = { ...viewMessage(world, chat, message), delete: true }
    const readers = chat.remove(message)
    tell(world, membersOf(world, classroom), 'classroom_message', () => ({ channelID: id, message: view }))
    tellClassroom(world, classroom, readers)
    return { message: 'Message deleted successfully' }
  },
})
