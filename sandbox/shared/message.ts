import type { Chat, Message } from '../kernel/chat'
import type { World } from '../kernel/world'
import { viewPerson } from './people'

/** A message with its author, and whole the one that it answers. */
export function viewMessage(world: World, chat: Chat, message: Message): Record<string, unknown> {
  const answered = message.replyTo ? chat.find(message.replyTo) : undefined
  return {
    ...message,
    author: viewPerson(world, message.author),
    replyTo: answered ? viewMessage(world, chat, { ...answered, replyTo: undefined }) : null,
  }
}
