import type { Call, Upload } from './call'
import { keep } from './files'
import { refuse } from './refusal'
import type { World } from './world'

export interface LinkPreview {
  url: string
  hostName?: string
  title?: string
  description?: string
  image?: string
}

export interface FileRef {
  originalFile: string
  originalFileSize: string
  thumbnail?: string
}

export interface Message {
  messageID: number
  /** 0: a text or file, 5: a link to a website, 6: a link to the video site. */
  messageType: 0 | 5 | 6
  contentType: string
  body: {
    message: string | FileRef
    description?: string
    document?: boolean
    fileName?: string
    duration?: number
  }
  urlInfo?: LinkPreview
  /** The id of the message that this one answers. */
  replyTo?: number
  author: number
  time: string
}

/** A conversation. Its history is only made when somebody reads it. */
export class Chat {
  #messages: Message[] | undefined

  constructor(
    readonly history: () => Message[],
    /** How many messages of others each user has not seen. */
    readonly unseen = new Map<number, number>(),
  ) {}

  /** Newest first. */
  get messages(): Message[] {
    return (this.#messages ??= this.history())
  }

  find = (id: unknown) => this.messages.find(({ messageID }) => messageID === Number(id))

  add(message: Message, readers: Iterable<number>): Message {
    this.messages.unshift(message)
    for (const user of readers) {
      if (user !== message.author) this.unseen.set(user, (this.unseen.get(user) ?? 0) + 1)
    }
    return message
  }

  /** Returns those who had not seen it. */
  remove(message: Message): number[] {
    const surprised = [...this.unseen].filter(([user, count]) => {
      const others = this.messages.filter(({ author }) => author !== user)
      return others.slice(0, count).includes(message)
    })
    for (const [user, count] of surprised) this.unseen.set(user, count - 1)
    this.messages.splice(this.messages.indexOf(message), 1)
    return surprised.map(([user]) => user)
  }
}

export const sizeOf = (bytes: number) =>
  bytes < 1024 * 1024
    ? `${Math.max(1, Math.round(bytes / 1024))} KB`
    : `${(bytes / 1024 / 1024).toFixed(1)} MB`

export function fileRef(world: World, upload: Upload, still?: Upload): FileRef {
  const originalFile = keep(world, upload)
  const picture = still ? keep(world, still) : upload.type.startsWith('image/') ? originalFile : undefined
  return { originalFile, originalFileSize: sizeOf(upload.bytes.length), thumbnail: picture }
}

type Content = Pick<Message, 'contentType' | 'body'> & Partial<Message>

const message = (call: Call, chat: Chat, content: Content): Message => ({
  messageID: call.world.newId(),
  messageType: 0,
  author: call.user.id,
  time: call.world.time(),
  // The answered message may have been deleted meanwhile.
  replyTo: chat.find(call.field('replyTo') || undefined)?.messageID,
  ...content,
})

/** A blank is a text, too. */
const typed = (call: Call) => call.note('message') || refuse(400, 'message is required')

/** The ways in which a message is sent: each makes the message from the request. */
export const compose = {
  text: (call: Call, chat: Chat) =>
    message(call, chat, { contentType: 'text/plain', body: { message: typed(call) } }),

  link: (messageType: 5 | 6) => (call: Call, chat: Chat) =>
    message(call, chat, {
      messageType,
      contentType: 'text/plain',
      body: { message: typed(call) },
      urlInfo: {
        url: call.text('url'),
        title: call.text('title'),
        description: call.note('description'),
        hostName: call.note('hostName'),
        image: call.note('image'),
      },
    }),

  file:
    (part: 'file' | 'video' | 'audio', { document = false } = {}) =>
    (call: Call, chat: Chat) => {
      const kind = part !== 'file' ? `${part}/` : document ? '' : 'image/'
      const file = call.file(part, kind)
      const still = call.files.get('thumbnail')
      return message(call, chat, {
        contentType: file.type,
        body: {
          message: fileRef(call.world, file, still),
          description: call.note('description'),
          duration: Number(call.field('duration') ?? 0),
          document,
          fileName: file.name,
        },
      })
    },
}

export type Compose = (call: Call, chat: Chat) => Message
