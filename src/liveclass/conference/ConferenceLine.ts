import { jitsiCredentials, whenThere } from '@/core/user/session'
import { loadConference } from '@/platform/conference'
import {
  JitsiConferenceEvents,
  JitsiConnectionEvents,
  JitsiConnectionQualityEvents,
  type CommandValues,
  type Conference,
  type ConferenceLibrary,
  type ConferenceTrack,
  type Connection,
  type TrackOptions,
} from '@/platform/conference/types'
import { UserCommand } from './enums'
import { listen } from './listen'
import {
  jitsiConferenceOptions,
  jitsiConnectionOptions,
  jitsiMeetJSInitOptions,
  sandboxSocket,
} from './options'
import type { ConnectionStatsRecord } from './types'

/** What is heard from a conference. */
export interface ConferenceEvents {
  onConnected(): void
  /** Also when the server has put the user out, or closed the room. */
  onLost(): void
  onJoined(me: string): void
  onArrived(id: string): void
  onLeft(id: string): void
  onLine(id: string, isBroken: boolean): void
  onTrackAdded(track: ConferenceTrack): void
  onTrackRemoved(track: ConferenceTrack): void
  onMuteChanged(track: ConferenceTrack): void
  onSound(id: string, level: number): void
  onOwnQuality(stats: ConnectionStatsRecord): void
  onQuality(id: string, stats: ConnectionStatsRecord): void
  onCommand(name: string, command: CommandValues, sender: string): void
}

const heard = [
  UserCommand.USER_INFO,
  UserCommand.UNMUTE_ALL_MIC,
  UserCommand.MUTE_ALL_MIC,
  UserCommand.UNMUTE_ONE_MIC,
  UserCommand.MUTE_ONE_MIC,
  UserCommand.PRESENTER,
  UserCommand.SCREEN_MODE,
  UserCommand.WHITE_BOARD_TOOLBAR,
]
/** The server isn't ready to open the room; the library asks it again by itself. */
const busy = 'conference.focusDisconnected'
const log = (what: string) => (error: unknown) => console.warn(what, error)

/** The way into one conference, which carries everything there and back and knows no rules. */
export class ConferenceLine {
  #library: ConferenceLibrary | undefined
  #connection: Connection | undefined
  #room: Conference | undefined
  #isClosed = false
  readonly #stops: (() => void)[] = []

  constructor(readonly events: ConferenceEvents) {}

  get canShareScreen() {
    return !!this.#library?.isDesktopSharingEnabled()
  }

  async open(name: string) {
    const { events } = this
    try {
      // A class that begins right after the app waits for the access to the conference.
      await whenThere(() => jitsiCredentials.domainName)
      if (this.#isClosed) return
      const library = await loadConference(sandboxSocket())
      if (this.#isClosed) return
      this.#library = library
      library.init(jitsiMeetJSInitOptions)
      const connection = library.createConnection(jitsiConnectionOptions())
      this.#connection = connection
      this.#stops.push(
        listen(connection, {
          [JitsiConnectionEvents.CONNECTION_ESTABLISHED]: () => this.#enter(connection, name),
          [JitsiConnectionEvents.CONNECTION_FAILED]: () => events.onLost(),
          [JitsiConnectionEvents.CONNECTION_DISCONNECTED]: () => events.onLost(),
        }),
      )
      connection.connect({ id: jitsiCredentials.username, password: jitsiCredentials.password })
    } catch (error) {
      log('No conference')(error)
      events.onLost()
    }
  }

  #enter(connection: Connection, name: string) {
    const { events } = this
    const room = connection.initJitsiConference(name, jitsiConferenceOptions())
    this.#room = room
    events.onConnected()
    this.#stops.push(
      listen(room, {
        [JitsiConferenceEvents.TRACK_ADDED]: (track: ConferenceTrack) => events.onTrackAdded(track),
        [JitsiConferenceEvents.TRACK_REMOVED]: (track: ConferenceTrack) => events.onTrackRemoved(track),
        [JitsiConferenceEvents.TRACK_MUTE_CHANGED]: (track: ConferenceTrack) => events.onMuteChanged(track),
        [JitsiConferenceEvents.CONFERENCE_JOINED]: () => events.onJoined(room.myUserId()),
        [JitsiConferenceEvents.CONFERENCE_FAILED]: (reason: string) => reason !== busy && events.onLost(),
        [JitsiConferenceEvents.CONFERENCE_LEFT]: () => events.onLost(),
        [JitsiConferenceEvents.KICKED]: () => events.onLost(),
        [JitsiConferenceEvents.USER_LEFT]: (id: string) => events.onLeft(id),
        [JitsiConferenceEvents.USER_JOINED]: (id: string) => events.onArrived(id),
        [JitsiConferenceEvents.PARTICIPANT_CONN_STATUS_CHANGED]: (id: string, status: string) =>
          events.onLine(id, status === 'interrupted' || status === 'inactive'),
        [JitsiConferenceEvents.TRACK_AUDIO_LEVEL_CHANGED]: (id: string, level: number) =>
          events.onSound(id, level),
        // The library changes one record and hands it over each time: nobody would see the difference.
        [JitsiConnectionQualityEvents.LOCAL_STATS_UPDATED]: (stats: ConnectionStatsRecord) =>
          events.onOwnQuality({ ...stats }),
        [JitsiConnectionQualityEvents.REMOTE_STATS_UPDATED]: (id: string, stats: ConnectionStatsRecord) =>
          events.onQuality(id, stats),
      }),
    )
    for (const command of heard)
      room.addCommandListener(command, (values, sender) => events.onCommand(command, values, sender))
    room.join()
  }

  close() {
    this.#isClosed = true
    this.#stops.forEach((stop) => stop())
    void this.#room?.leave().catch(log('The conference was not left'))
    void this.#connection?.disconnect().catch(log('The connection was not closed'))
  }

  // Commands

  /** Whoever joins later hears it too. */
  keep(name: string, value: string | boolean, attributes: object = {}) {
    // A bare "false" would arrive as nothing.
    this.#room?.sendCommand(name, { value: String(value), attributes })
  }
  say(name: string, value: string) {
    this.#room?.sendCommandOnce(name, { value })
  }
  takeBack(...names: string[]) {
    for (const name of names) this.#room?.removeCommand(name)
  }

  // Media

  async createTracks(options: TrackOptions): Promise<ConferenceTrack[]> {
    if (!this.#library || this.#isClosed) return []
    const tracks = await this.#library.createLocalTracks(options)
    if (!this.#isClosed) return tracks
    for (const track of tracks) void track.dispose()
    return []
  }
  async send(track: ConferenceTrack, old?: ConferenceTrack) {
    await (old ? this.#room?.replaceTrack(old, track) : this.#room?.addTrack(track))
  }
  setSentHeight(height: number) {
    this.#room?.setSenderVideoConstraint(height).catch(log('Height refused'))
  }
  /** Who is shown large is received as well as possible. */
  prefer(id: string, maxHeight: number) {
    // The bridge knows pictures by name: everybody sends one.
    const sources = id ? [`${id}-v0`] : []
    try {
      this.#room?.setReceiverConstraints({
        constraints: {},
        defaultConstraints: { maxHeight },
        onStageSources: sources,
        selectedSources: sources,
      })
    } catch (error) {
      log('Receiver constraints refused')(error)
    }
  }
}
