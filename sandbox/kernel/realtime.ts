/*
 * Pushes changes to signed-in users, speaking the server side of STOMP over SockJS. Each socket
 * gets its own connection object, which stays in its world's set of connections until either side
 * closes. A client has to send CONNECT with its token first and SUBSCRIBE after it, because the
 * topic is checked against the user that CONNECT found. From then on `tell` walks the set and
 * sends each wanted user their own view of a record.
 */
import type { Server } from 'node:http'
import { createServer, type Connection as Socket } from 'sockjs'
import { people, type Person } from '../seed/people'
import { toJson } from './files'
import { ownerOf } from './tokens'
import { worldOf, type World } from './world'

type Headers = Record<string, string>

/**
 * A frame is the command, one line per header, a blank line and the body; the NUL at the end tells
 * the client where it stops.
 */
const frame = (command: string, headers: Headers, body = '') =>
  `${command}\n${Object.entries(headers)
    .map(([name, value]) => `${name}:${value}\n`)
    .join('')}\n${body}\0`

/** The broker's side of one connection: it hears only its own user's topic and may send nothing. */
export class Connection {
  user: number | undefined
  #subscription: string | undefined

  constructor(
    readonly world: World,
    readonly address: string,
    readonly socket: Pick<Socket, 'write' | 'close'>,
  ) {}

  receive(text: string) {
    if (!text.trim()) return // a heart-beat
    const [command, ...lines] = text.slice(0, text.indexOf('\n\n')).split('\n')
    // Splits at the first colon only: "destination:a:b" gives the name "destination" and the value
    // "a:b".
    const headers: Headers = Object.fromEntries(lines.map((line) => line.split(/:(.*)/)))
    // Goes out before the command is carried out, because DISCONNECT closes the socket and the
    // receipt would come too late.
    if (headers.receipt) this.socket.write(frame('RECEIPT', { 'receipt-id': headers.receipt }))
    if (command === 'CONNECT') {
      this.user = ownerOf(this.world, headers.Authorization)?.id
      if (!this.user) return this.#refuse('Unauthorized')
      this.socket.write(frame('CONNECTED', { version: '1.2', 'heart-beat': '0,0' }))
    } else if (command === 'SUBSCRIBE') {
      const own = this.user && headers.destination === `/topic/updates_${this.user}`
      if (!own) return this.#refuse('Access denied')
      this.#subscription = headers.id
    } else if (command === 'UNSUBSCRIBE') this.#subscription = undefined
    else if (command === 'DISCONNECT') this.close()
    else this.#refuse('Not supported')
  }

  send(type: string, data: unknown) {
    // Without a subscription the message is dropped, not stored for later.
    if (!this.#subscription) return
    const headers = {
      destination: `/topic/updates_${this.user}`,
      subscription: this.#subscription,
      'message-id': String(this.world.newId()),
    }
    this.socket.write(frame('MESSAGE', headers, toJson({ type, data }, this.address)))
  }

  close() {
    this.world.connections.delete(this)
    this.socket.close()
  }

  #refuse(message: string) {
    this.socket.write(frame('ERROR', { message }))
    this.close()
  }
}

export function openRealtime(server: Server) {
  const sockets = createServer({ prefix: '/tavrin/socket', log: () => undefined })
  sockets.on('connection', (socket: Socket) => {
    const host = socket.headers.host ?? 'localhost'
    const connection = new Connection(worldOf(host), `http://${host}`, socket)
    connection.world.connections.add(connection)
    socket.on('data', (text) => connection.receive(text))
    socket.on('close', () => connection.world.connections.delete(connection))
  })
  sockets.installHandlers(server)
}

/**
 * Sends a frame to each of these users on every connection they have open, the one who made the change included.
 * Everybody gets the record as they see it.
 */
export function tell(world: World, users: Iterable<number>, type: string, data: (viewer: Person) => unknown) {
  const wanted = new Set(users)
  for (const connection of world.connections) {
    // A connection that has not signed in has no user and is passed over.
    const person = connection.user && wanted.has(connection.user) && people(world).get(connection.user)
    if (person) connection.send(type, data(person))
  }
}
