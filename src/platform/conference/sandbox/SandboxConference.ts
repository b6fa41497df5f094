/*
 * Runs a whole conference over one WebSocket and a direct connection to each other participant.
 * SandboxConnection enters with a name and password, learns its id from the welcome and passes
 * later messages to its room. The room makes a Peer for whoever arrives, carries signals between
 * them and turns sources and streams into the events the app listens for. A timer measures the
 * connections and reports sound levels and quality. The connection must be established before a
 * room is made, since the room takes its id then.
 */
import {
  JitsiConferenceEvents,
  JitsiConnectionEvents,
  JitsiConnectionQualityEvents,
  type Command,
  type CommandValues,
  type Conference,
  type ConferenceLibrary,
  type ConferenceTrack,
  type Connection,
} from '@/platform/conference/types'
import { lastPresence } from '@/platform/conference/lastPresence'
import { onePicture } from '@/platform/conference/onePicture'
import { Emitter } from './Emitter'
import { measure, type Measured } from './measure'
import { Peer, type Signal } from './Peer'
import { createLocalTracks, Track, type Source } from './tracks'

interface Message {
  type: 'welcome' | 'arrived' | 'joined' | 'left' | 'command' | 'sources' | 'signal'
  from: string
  name?: string
  value?: string
  attributes?: Record<string, string>
  sources?: Source[]
  signal?: Signal
}
type Send = (message: object) => void

/**
 * Streams and tracks are both keyed by stream id. The last quality reading stays in measured, to
 * be subtracted from the next.
 */
interface Participant {
  peer: Peer
  sources: Source[]
  streams: Map<string, MediaStream>
  tracks: Map<string, Track>
  measured?: Measured
}

/**
 * Sound levels are told every 500 ms, quality at every fourth tick, which is every 2 seconds.
 */
const often = 500
const seldom = 4

/** Presences hold texts only. */
const asTexts = (values: object = {}): Record<string, string> =>
  Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([name, value]) => [name, String(value)]),
  )

class SandboxRoom extends Emitter implements Conference {
  readonly #others = new Map<string, Participant>()
  readonly #own = new Set<Track>()
  readonly #commands = new Map<string, (command: CommandValues, sender: string) => void>()
  #timer: ReturnType<typeof setInterval> | undefined
  #ticks = 0
  /** One record for the whole class, as the library has it. */
  readonly #stats = {}

  constructor(
    readonly name: string,
    readonly id: string,
    readonly send: Send,
  ) {
    super()
  }

  join() {
    this.send({ type: 'join', room: this.name })
    this.#timer = setInterval(() => void this.#measure(), often)
  }
  async leave() {
    this.send({ type: 'leave' })
    this.close()
    this.emit(JitsiConferenceEvents.CONFERENCE_LEFT)
  }
  /**
   * Shared by leave, disconnect and a lost socket. It emits nothing, and a second call finds
   * nothing left to do.
   */
  close() {
    clearInterval(this.#timer)
    for (const { peer } of this.#others.values()) peer.close()
    this.#others.clear()
  }
  myUserId = () => this.id

  // The user's own media

  async addTrack(track: ConferenceTrack) {
    // Camera and screen are both of type video, so a screen can only come in through replaceTrack
    // while a camera is held, muted or not.
    const isHeld = [...this.#own].some((other) => other.getType() === track.getType())
    if (isHeld) throw new Error(`Cannot add second ${track.getType()} track`)
    await this.replaceTrack(null, track)
  }
  async replaceTrack(old: ConferenceTrack | null, track: ConferenceTrack | null) {
    const peers = [...this.#others.values()].map(({ peer }) => peer)
    // Whoever came while a camera was muted has agreed on a connection without it, and gets nothing in its place.
    const reached = peers.filter((peer) => !old || peer.has(old as Track))
    // Must follow the choice of peers above: removing the track clears the sender that has looks
    // for.
    if (old) this.#remove(old as Track)
    if (track) this.#add(track as Track, reached)
  }
  #add(own: Track, peers: Peer[]) {
    own.owner = this.id
    own.onChange = () => {
      this.#tellSources()
      this.emit(JitsiConferenceEvents.TRACK_MUTE_CHANGED, own)
    }
    // A track that was already taken out is left alone when it is disposed of.
    own.onDispose = () => this.#own.has(own) && this.replaceTrack(own, null)
    // Comes before the sources are told, so that the list includes the new track.
    this.#own.add(own)
    for (const peer of peers) peer.add(own)
    this.#tellSources()
    this.emit(JitsiConferenceEvents.TRACK_ADDED, own)
  }
  #remove(track: Track) {
    if (!this.#own.delete(track)) return
    for (const { peer } of this.#others.values()) peer.remove(track)
    this.#tellSources()
    this.emit(JitsiConferenceEvents.TRACK_REMOVED, track)
  }
  #tellSources() {
    // The full list goes out at each change; whoever receives it drops the tracks whose source is
    // no longer in it.
    const sources = [...this.#own].map(({ source }) => source)
    this.send({ type: 'sources', keep: 'sources', sources })
  }
  async setSenderVideoConstraint() {}
  setReceiverConstraints() {}

  // Commands

  #command(name: string, { value, attributes }: Command, keep?: string) {
    // An empty value is left out of the message, and receive reads a missing one as ''.
    const text = value ? String(value) : undefined
    this.send({ type: 'command', name, value: text, attributes: asTexts(attributes), keep })
  }
  sendCommand(name: string, command: Command) {
    this.#command(name, command, name)
  }
  sendCommandOnce(name: string, command: Command) {
    // Without the third argument, keep is undefined and drops out of the JSON; nothing else
    // differs from sendCommand.
    this.#command(name, command)
  }
  removeCommand(name: string) {
    this.send({ type: 'command', forget: name })
  }
  addCommandListener(name: string, listener: (command: CommandValues, sender: string) => void) {
    // One listener for each name: a second one replaces the first, unlike with events.
    this.#commands.set(name, listener)
  }

  // The others

  receive({ type, from, name = '', value = '', attributes = {}, sources = [], signal }: Message) {
    // These three need no known participant. Signals, sources and departures from an unknown id
    // are dropped below.
    if (type === 'joined') return this.emit(JitsiConferenceEvents.CONFERENCE_JOINED)
    if (type === 'command') return this.#commands.get(name)?.({ value, attributes }, from)
    if (type === 'arrived') return this.#welcome(from)
    const other = this.#others.get(from)
    if (!other) return
    if (type === 'signal' && signal) other.peer.receive(signal)
    else if (type === 'sources') {
      other.sources = sources
      this.#match(from, other)
    } else if (type === 'left') {
      // With no sources left, #match removes the tracks, so TRACK_REMOVED comes before USER_LEFT.
      // A #match still waiting on its timer then adds nothing.
      other.sources = []
      this.#match(from, other)
      other.peer.close()
      this.#others.delete(from)
      this.emit(JitsiConferenceEvents.USER_LEFT, from)
    }
  }

  #welcome(id: string) {
    const streams = new Map<string, MediaStream>()
    const peer = new Peer(
      this.id < id,
      (signal) => this.send({ type: 'signal', to: id, signal }),
      (stream) => {
        streams.set(stream.id, stream)
        // The participant is declared further down, which works because streams arrive only after
        // this method has gone on.
        this.#match(id, other)
      },
    )
    const other: Participant = { peer, streams, sources: [], tracks: new Map() }
    this.#others.set(id, other)
    this.emit(JitsiConferenceEvents.USER_JOINED, id)
    // A muted camera is held back. Since peer.has is then false for it, replaceTrack later skips
    // this peer.
    for (const track of this.#own) if (track.getVideoType() !== 'camera' || !track.isMuted()) peer.add(track)
  }

  /** A track is there once both have come: its stream, and what it is. */
  #match(id: string, participant: Participant) {
    const { sources, streams, tracks } = participant
    for (const [stream, track] of tracks) {
      const source = sources.find((one) => one.stream === stream)
      if (source) track.follow(source)
      else {
        tracks.delete(stream)
        streams.delete(stream)
        this.emit(JitsiConferenceEvents.TRACK_REMOVED, track)
      }
    }
    for (const source of sources) {
      const stream = streams.get(source.stream)
      // Stream and source arrive in either order. Whichever comes first finds its partner missing
      // here, and the second one makes the track.
      if (!stream || tracks.has(source.stream)) continue
      // What it is and whether it is on is told a moment later.
      const track = new Track(stream, { ...source, videoType: undefined, muted: true }, false)
      track.owner = id
      track.onChange = () => this.emit(JitsiConferenceEvents.TRACK_MUTE_CHANGED, track)
      // Entered before the event, so that a further #match finds the track and does not make it
      // twice.
      tracks.set(source.stream, track)
      this.emit(JitsiConferenceEvents.TRACK_ADDED, track)
      // The second pass finds the track in tracks and calls follow with the real source, which
      // brings its video type and mute state.
      setTimeout(() => this.#match(id, participant), 50)
    }
  }

  // How it goes

  async #measure() {
    // Counted up after reading, so ticks 0, 4 and 8 tell the quality, the very first included.
    const tellsQuality = this.#ticks++ % seldom === 0
    const seconds = (often * seldom) / 1000
    const total = { download: 0, upload: 0, lost: 0, arrived: 0 }
    const transport: object[] = []
    let spoken = 0
    for (const [id, other] of this.#others) {
      const now = await measure(other.peer.connection).catch(() => undefined)
      if (!now) continue
      // Each connection gives its own reading of the user's voice; the loudest counts.
      spoken = Math.max(spoken, now.spoken)
      this.emit(JitsiConferenceEvents.TRACK_AUDIO_LEVEL_CHANGED, id, now.heard)
      if (!tellsQuality) continue
      // A first reading is compared with itself, so all differences are 0 and the quality is 100.
      const before = other.measured ?? now
      other.measured = now
      const lost = now.lost - before.lost
      const arrived = now.arrived - before.arrived
      // Bytes become kilobits per second: 50,000 more bytes in 2 seconds are 400 kilobits, so 200.
      total.download += ((now.received - before.received) * 8) / 1000 / seconds
      total.upload += ((now.sent - before.sent) * 8) / 1000 / seconds
      total.lost += lost
      total.arrived += arrived
      if (now.transport) transport.push(now.transport)
      this.emit(JitsiConnectionQualityEvents.REMOTE_STATS_UPDATED, id, {
        connectionQuality: quality(lost, arrived),
      })
    }
    if (this.#own.size) this.emit(JitsiConferenceEvents.TRACK_AUDIO_LEVEL_CHANGED, this.id, spoken)
    if (!tellsQuality) return
    const { download, upload, lost, arrived } = total
    // The same object is filled again and handed over each time, so a listener that keeps it sees
    // its values change.
    this.emit(
      JitsiConnectionQualityEvents.LOCAL_STATS_UPDATED,
      Object.assign(this.#stats, {
        connectionQuality: quality(lost, arrived),
        bitrate: { download: Math.round(download), upload: Math.round(upload) },
        packetLoss: { download: 100 - quality(lost, arrived), upload: 0 },
        transport,
      }),
    )
  }
}

/**
 * The share that arrived, in percent: 5 lost and 95 arrived give 95. Where nothing was counted it
 * is 100, which also avoids dividing by zero.
 */
const quality = (lost: number, arrived: number) =>
  lost + arrived > 0 ? Math.round((100 * arrived) / (lost + arrived)) : 100

class SandboxConnection extends Emitter implements Connection {
  #socket: WebSocket | undefined
  #room: SandboxRoom | undefined
  #id = ''

  constructor(readonly address: string) {
    super()
  }

  connect({ id: username, password }: { id?: string; password?: string }) {
    const socket = new WebSocket(this.address)
    this.#socket = socket
    // Waits for open, because #send drops whatever comes before it.
    socket.addEventListener('open', () => this.#send({ type: 'enter', username, password }))
    socket.addEventListener('message', ({ data }) => {
      const message = JSON.parse(String(data)) as Message
      if (message.type !== 'welcome') return this.#room?.receive(message)
      this.#id = message.from
      this.emit(JitsiConnectionEvents.CONNECTION_ESTABLISHED)
    })
    socket.addEventListener('close', () => {
      if (this.#socket !== socket) return
      this.#socket = undefined
      this.#room?.close()
      this.emit(JitsiConnectionEvents.CONNECTION_FAILED)
    })
  }
  async disconnect() {
    const socket = this.#socket
    // Cleared before the socket closes, so its close event finds another value and does not report
    // a failure.
    this.#socket = undefined
    this.#room?.close()
    socket?.close()
    this.emit(JitsiConnectionEvents.CONNECTION_DISCONNECTED)
  }
  initJitsiConference(name: string) {
    this.#room = new SandboxRoom(name, this.#id, (message) => this.#send(message))
    // Both functions change the room in place and return it, so #room and the caller hold the same
    // object, and the room's own calls to replaceTrack pass through onePicture too.
    return onePicture(lastPresence(this.#room))
  }
  #send(message: object) {
    if (this.#socket?.readyState === WebSocket.OPEN) this.#socket.send(JSON.stringify(message))
  }
}

/** The sandbox's own conference: it brings people together, who then see and hear each other directly. */
export const sandboxConference = (address: string): ConferenceLibrary => ({
  init() {},
  isDesktopSharingEnabled: () => 'getDisplayMedia' in navigator.mediaDevices,
  createConnection: () => new SandboxConnection(address),
  createLocalTracks,
})
