import { randomBytes } from 'node:crypto'
import type { Server } from 'node:http'
import { createServer, type Connection as Socket } from 'sockjs'
import { perWorld, worldOf } from './world'

/** A server learns late of a line that broke: until then its participant stays. */
const late = 60_000

/** What the app has to show to enter a conference. */
export const conferenceAccount = {
  domainName: 'meet.greenridge.example',
  username: 'classroom',
  password: 'sandbox-conference',
  socketPath: '/conference/websocket',
}

interface Participant {
  id: string
  socket: Pick<Socket, 'write' | 'close'>
  /** What stays with the participant and is told to whoever comes later: commands and the media sent. */
  kept: Map<string, object>
}
type Room = Map<string, Participant>

const rooms = perWorld(() => new Map<string, Room>())

interface Message {
  type: string
  username?: string
  password?: string
  room?: string
  /** Only this participant gets it. */
  to?: string
  /** Kept under this name until it is replaced or forgotten. */
  keep?: string
  forget?: string
}

/** Brings the participants of a room together; pictures and sound go from one to the other directly. */
class Visit {
  #allowed = false
  #room: Room | undefined
  readonly #me: Participant

  constructor(
    readonly rooms: Map<string, Room>,
    socket: Participant['socket'],
  ) {
    this.#me = { id: randomBytes(4).toString('hex'), socket, kept: new Map() }
  }

  receive(text: string) {
    const { type, username, password, room, to, keep, forget, ...rest } = JSON.parse(text) as Message
    const { username: name, password: secret } = conferenceAccount
    if (type === 'enter') {
      this.#allowed = username === name && password === secret
      if (!this.#allowed) return this.#me.socket.close()
      return this.#send(this.#me, { type: 'welcome', from: this.#me.id })
    }
    if (!this.#allowed) return this.#me.socket.close()
    if (type === 'join' && room) return this.#join(room)
    if (type === 'leave') return this.leave()
    if (!this.#room?.has(this.#me.id)) return
    if (forget) return void this.#me.kept.delete(forget)
    const message = { ...rest, type, from: this.#me.id }
    if (to) {
      const other = this.#room.get(to)
      return other && this.#send(other, message)
    }
    // Whatever is told goes out with all that is kept.
    const presence = new Map(this.#me.kept).set(keep ?? '', message)
    if (keep) this.#me.kept = presence
    for (const one of presence.values()) for (const other of this.#room.values()) this.#send(other, one)
  }

  #join(name: string) {
    const room = this.rooms.get(name) ?? new Map<string, Participant>()
    this.rooms.set(name, room)
    this.#room = room
    const { id } = this.#me
    for (const other of room.values()) {
      this.#send(other, { type: 'arrived', from: id })
      this.#send(this.#me, { type: 'arrived', from: other.id })
      for (const message of other.kept.values()) this.#send(this.#me, message)
    }
    room.set(id, this.#me)
    this.#send(this.#me, { type: 'joined', from: id })
  }

  leave() {
    if (!this.#room?.delete(this.#me.id)) return
    for (const other of this.#room.values()) this.#send(other, { type: 'left', from: this.#me.id })
  }

  #send = ({ socket }: Participant, message: object) => void socket.write(JSON.stringify(message))
}

export function openConference(server: Server) {
  const sockets = createServer({ prefix: '/conference', log: () => undefined })
  sockets.on('connection', (socket: Socket) => {
    const visit = new Visit(rooms(worldOf(socket.headers.host ?? 'localhost')), socket)
    socket.on('data', (text) => {
      try {
        visit.receive(text)
      } catch (error) {
        console.warn('[conference]', error)
        socket.close()
      }
    })
    socket.on('close', () => setTimeout(() => visit.leave(), late).unref())
  })
  sockets.installHandlers(server)
}
