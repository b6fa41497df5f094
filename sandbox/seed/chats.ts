/*
 * Supplies the message histories of classrooms and of pairs of people. Scripted sayings or the
 * output of `talk` go through `lay`, which gives them ids and times and returns them newest first.
 * A classroom's chat is made when it is first asked for and then kept for that world, while the
 * personal chats of a world are built together.
 */
import { seedFile, seedFileSize } from '../kernel/files'
import { Chat, sizeOf, type Message } from '../kernel/chat'
import { hour, minute, stamp } from '../kernel/clock'
import { members } from '../kernel/members'
import { perWorld, type World } from '../kernel/world'
import { classrooms } from './classrooms'
import { algebra, dialogues, family, staffRoom, type Said } from './sayings'

const types = { jpg: 'image/jpeg', mp4: 'video/mp4', mp3: 'audio/mpeg', pdf: 'application/pdf' }

function content(said: Said): Pick<Message, 'messageType' | 'contentType' | 'body' | 'urlInfo'> {
  const { text = '', file, link } = said
  if (!file) {
    return {
      messageType: link ? 5 : 0,
      contentType: 'text/plain',
      body: { message: text },
      urlInfo: link && { ...link, image: link.image && seedFile(link.image) },
    }
  }
  const [name = '', ending = ''] = file.split('.')
  // A picture is its own preview, and a video borrows the picture of the same name: `clip.mp4`
  // needs a `clip.jpg` among the seed files. Other endings get no thumbnail.
  const still = ending === 'jpg' ? file : ending === 'mp4' ? `${name}.jpg` : undefined
  return {
    messageType: 0,
    contentType: types[ending as keyof typeof types],
    body: {
      message: {
        originalFile: seedFile(file),
        originalFileSize: sizeOf(seedFileSize(file)),
        thumbnail: still && seedFile(still),
      },
      description: text,
      duration: said.seconds,
      document: ending === 'pdf',
      fileName: said.name ?? file,
    },
  }
}

/** Lays a conversation out in time, the last message so long ago, and turns it newest first. */
function lay(world: World, sayings: Said[], ids: number, lastAgo: number): Message[] {
  let time = world.now().getTime() - lastAgo
  const count = sayings.length
  // The walk goes from the last saying back to the first, yet ids still grow with time: of 10
  // messages the newest gets `ids` + 10 and the oldest `ids` + 1. `answers` counts messages back,
  // so 2 on the newest one points to `ids` + 8.
  return sayings.toReversed().map((said, at) => {
    const message: Message = {
      messageID: ids + count - at,
      author: said.by,
      time: stamp(time),
      replyTo: said.answers ? ids + count - at - said.answers : undefined,
      ...content(said),
    }
    // `after` is the pause before this saying, so it is taken off only once the message has its
    // own time. The extra 7013 milliseconds move the clock back even for a pause of 0.
    time -= (said.after ?? 3) * minute + 7013
    return message
  })
}

/** Fills a conversation of any length from short dialogues between the tutor and the students. */
function* talk(tutor: number, students: number[], count: number): Generator<Said> {
  for (let at = 0, said = 0; said < count; at++) {
    const dialogue = dialogues[at % dialogues.length]!
    for (const [line, text] of dialogue.entries()) {
      if (said++ >= count) return
      // Each round shifts by three students, so the speakers change: round 2 with `who` 1 and ten
      // students picks index 7. Without students the remainder is NaN, the lookup finds nothing
      // and the tutor speaks.
      const student = students[(at * 3 + (text.who ?? 0)) % students.length] ?? tutor
      yield {
        by: text.who === undefined ? tutor : student,
        text: text.says.replace('#', String(at + 1)),
        after: line ? 2 + ((at + line) % 9) : 180 + ((at * 37) % 900),
      }
    }
  }
}

/** How much a classroom has talked, and how long it has been quiet. */
const amounts: Record<number, { count: number; quiet?: number }> = {
  506: { count: 10_000, quiet: 20 * minute },
}

function classroomHistory(world: World, id: number): Message[] {
  // Each chat has a block of 20_000 message ids, which the 10_000 messages of classroom 506 fit
  // into. A longer history would run into the next classroom's block.
  const ids = id * 20_000
  if (id === 501) return lay(world, algebra, ids, 12 * minute)
  if (id === 516) return lay(world, staffRoom, ids, 2 * hour)
  if (id > 10_000) return []
  const belong = members(world).in('classroom', id)
  const tutor = classrooms(world).need(id, 'Classroom not found').createdBy
  // Whoever came later has said nothing before.
  const students = belong.filter(({ role, time }) => role === 'FOLLOWER' && !time).map(({ user }) => user)
  // Classroom 502 has no entry in `amounts`, so it gets 12 + 5 * 5 = 37 messages and has been
  // quiet for 6 hours.
  const { count, quiet = (id - 500) * 3 * hour } = amounts[id] ?? { count: 12 + (id % 7) * 5 }
  return lay(world, [...talk(tutor, students, count)], ids, quiet)
}

/** Who has not read the newest messages of a classroom yet. */
const unseen: Record<number, [user: number, count: number][]> = {
  501: [
    [104, 1],
    [101, 7],
    [102, 2],
    [110, 3],
    [111, 12],
    [301, 4],
  ],
  502: [
    [108, 2],
    [104, 1],
  ],
  505: [
    [104, 1],
    [109, 2],
  ],
  506: [
    [104, 2],
    [105, 104],
    [110, 5],
  ],
  508: [
    [108, 3],
    [109, 1],
  ],
  515: [[107, 2]],
  516: [
    [104, 0],
    [101, 1],
    [105, 3],
    [106, 3],
  ],
}

const classroomChats = perWorld(() => new Map<number, Chat>())

export function classroomChat(world: World, id: number): Chat {
  const chats = classroomChats(world)
  let chat = chats.get(id)
  // Later calls must get this same object, or changes to the chat would be lost. A classroom
  // without an entry in `unseen` starts with an empty map.
  if (!chat) chats.set(id, (chat = new Chat(() => classroomHistory(world, id), new Map(unseen[id]))))
  return chat
}

/** A conversation of two people. */
export interface PersonalChat {
  id: number
  users: [number, number]
  chat: Chat
  time: string
  /** Who deleted it, with the messages that are gone for them. */
  cleared: Map<number, ReadonlySet<Message>>
}

/**
 * The position sets the chat id, from 801 on, so a pair inserted in the middle renumbers those
 * after it. The first user of a pair takes the tutor's part in `talk`.
 */
const partners: [number, number][] = [
  [104, 107],
  [104, 108],
  [104, 105],
  [104, 106],
  [104, 101],
  [104, 110],
  [104, 111],
  [108, 110],
  [107, 121],
  [101, 102],
  [105, 106],
  [102, 112],
  ...Array.from({ length: 14 }, (_, at): [number, number] => [104, 301 + at]),
]

export const personalChats = perWorld((world) => {
  const chats = new Map<number, PersonalChat>()
  partners.forEach((users, at) => {
    const id = 801 + at
    const quiet = 25 * minute + at * at * hour
    const [first, second] = users
    const said = at ? [...talk(first, [second], 4 + (at % 5) * 3)] : family
    const messages = lay(world, said, id * 20_000, quiet)
    const unread =
      at % 3
        ? 0
        : Math.max(
            0,
            messages.findIndex(({ author }) => author === first),
          )
    // In every third chat the first user has unread messages: all that are newer than their own
    // last one. As the list is newest first, that is the index of this message. If they never
    // wrote, `findIndex` gives -1, which becomes 0.
    const chat = new Chat(() => messages, new Map([[first, unread]]))
    chats.set(id, { id, users, chat, time: stamp(0), cleared: new Map() })
  })
  return chats
})
