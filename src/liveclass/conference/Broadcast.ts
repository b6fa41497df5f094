import {
  exitFromHostApi,
  notifyLiveClassroomStart,
  notifyLiveClassroomStop,
  participantJoinedApi,
  participantLeftApi,
} from '@/api/liveClass'
import { somethingWrong } from '@/core/services/failure'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { auth, jitsiCredentials, websocketConnected } from '@/core/user/session'
import { showFailure } from '@/core/common/toast'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import { getLargeVideoUser, setLargeVideoUser } from '@/liveclass/state/participantState'
import { loadConference } from '@/platform/conference'
import { AudioMode, JitsiMeetAndroidModule, MediaDeviceModule } from '@/platform/conference/device'
import {
  JitsiConferenceEvents,
  JitsiConnectionEvents,
  JitsiConnectionQualityEvents,
  type Connection,
} from '@/platform/conference/types'
import type { ClassroomRecord, LiveClassHost, LiveClassRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import { ConferenceCommands } from './ConferenceCommands'
import { VideoQuality } from './enums'
import { listen } from './listen'
import {
  jitsiConferenceOptions,
  jitsiConnectionOptions,
  jitsiMeetJSInitOptions,
  sandboxSocket,
} from './options'
import type { BroadcastStatus, ConferenceStartRecord, ConnectionStatsRecord } from './types'

const beforeReport = 100
/** A server that doesn't let the user in by then won't. */
const patience = 30_000
const nobody: LiveClassHost[] = []
const log = (what: string) => (error: unknown) => console.warn(what, error)

/** The client of one live class: one instance for each start or join. */
export class Broadcast extends ConferenceCommands {
  _iAmBroadcaster = false
  #classroom: ClassroomRecord = { id: 0 }
  #connection: Connection | undefined
  #container: ConferenceStartRecord['container'] | undefined
  #isTwoWay = false
  #isStopping = false
  #isEndForAll = false
  #isQueued = false
  /** The classroom service knows that the user is in the class, so it has to learn of the exit. */
  #isKnown = false
  #isReturning = false
  readonly #stops: (() => void)[] = []

  get amIAdmin() {
    return this._iAmBroadcaster
  }
  get isTwoWayMode() {
    return this.#isTwoWay
  }
  get liveClassHosts() {
    return this.hosts.liveClassHosts ?? nobody
  }
  /** The user is one of the class's hosts. */
  get _amIHost() {
    return this.liveClassHosts.some(({ userID }) => sameId(userID, auth.id))
  }
  get _numberOfHosts() {
    return this.liveClassHosts.length
  }
  set broadcastID(broadcastID: Id) {
    this.#classroom = { ...this.#classroom, broadcastID }
  }
  /** The report of the start or of the join waits for the realtime channel. */
  getIsBroadcastJoiningOnQueue() {
    return this.#isQueued
  }

  /** The class as the service now tells it. */
  follow({ broadcastID, ...hosts }: LiveClassRecord) {
    if (broadcastID) this.broadcastID = broadcastID
    const { liveClassHosts, broadcastingAdminID, jitsiBroadcasterID } = hosts
    this.hosts = { liveClassHosts, broadcastingAdminID, jitsiBroadcasterID }
    broadcastObservables.triggerParticipantObservable()
  }

  #setStatus(status: BroadcastStatus) {
    this.#container?.setBroadcastStatus(status)
  }

  /** `isReturning`: the user comes back to the class that the user has started. Everything else follows from events. */
  async start(options: ConferenceStartRecord, isReturning: boolean): Promise<void> {
    const { broadcaster, classroom, user, container, twoWayMode } = options
    this._iAmBroadcaster = broadcaster
    this.#isReturning = this.#isKnown = isReturning
    this.#classroom = classroom
    this.hosts = classroom
    this.user = user
    this.#container = container
    this.#isTwoWay = twoWayMode
    const limit = setTimeout(() => this._isJoined || this.#onFailed(), patience)
    this.#stops.push(() => clearTimeout(limit))
    MediaDeviceModule.setMode(AudioMode.VIDEO_CALL).catch(log('Failed to set audio mode VIDEO_CALL'))
    try {
      const library = await loadConference(sandboxSocket())
      if (this.isOver) return
      this.library = library
      library.init(jitsiMeetJSInitOptions)
      const connection = library.createConnection(jitsiConnectionOptions())
      this.#connection = connection
      this.#stops.push(
        listen(connection, {
          [JitsiConnectionEvents.CONNECTION_ESTABLISHED]: () => this.#onConnected(connection),
          [JitsiConnectionEvents.CONNECTION_FAILED]: () => this.#onFailed(),
          [JitsiConnectionEvents.CONNECTION_DISCONNECTED]: () => this.#onFailed(),
        }),
      )
      connection.connect({ id: jitsiCredentials.username, password: jitsiCredentials.password })
    } catch (error) {
      log('No conference')(error)
      this.#onFailed()
    }
  }

  #onConnected(connection: Connection) {
    this.#setStatus('connected')
    const room = connection.initJitsiConference(`channel_${this.#classroom.id}`, jitsiConferenceOptions())
    this._room = room
    void this.setVideoQuality(VideoQuality.SD)
    this.#stops.push(
      listen(room, {
        [JitsiConferenceEvents.TRACK_ADDED]: this.onTrackAdded,
        [JitsiConferenceEvents.TRACK_REMOVED]: this.onTrackRemoved,
        [JitsiConferenceEvents.CONFERENCE_JOINED]: () => void this.#onJoined(),
        [JitsiConferenceEvents.USER_LEFT]: (id: string) => this.#onLeft(id),
        [JitsiConferenceEvents.USER_JOINED]: (id: string) => this.addParticipant(id),
        [JitsiConferenceEvents.TRACK_MUTE_CHANGED]: () =>
          broadcastObservables.triggerRemoteTrackChangeObservable(),
        [JitsiConferenceEvents.TRACK_AUDIO_LEVEL_CHANGED]: this.onAudioLevel,
        [JitsiConnectionQualityEvents.LOCAL_STATS_UPDATED]: (stats: ConnectionStatsRecord) =>
          broadcastObservables.triggerLocalConnectionQualityObservable(stats),
        [JitsiConnectionQualityEvents.REMOTE_STATS_UPDATED]: (userId: string, stats: ConnectionStatsRecord) =>
          broadcastObservables.triggerRemoteConnectionQualityObservable({ userId, stats }),
      }),
    )
    this.listenToCommands(room)
    room.join()
  }

  async #onJoined() {
    this._myJitsiID = this._room?.myUserId() ?? ''
    this.joinedTime = new Date()
    if (!getLargeVideoUser()) setLargeVideoUser(this.uID)
    JitsiMeetAndroidModule.launchOngoingConferenceService()
    this.startTracks(this.uID)
    this._isJoined = true
    this.#setStatus('connected')
    if (this._iAmBroadcaster) {
      this._sendBroadcastMode()
      this.sendPresenter(this.uID)
      this._onBroadcastStarted()
    } else {
      // Whoever started the class presents again, unless somebody has taken over.
      if (this.#isReturning && !this.presenter) this.sendPresenter(this.uID)
      this._onBroadcastJoined()
    }
    this._sendUserInfoCommand()
    await this.sendWaitingTracks()
  }

  #onLeft(id: string) {
    if (id === this.presenter && (this._iAmBroadcaster || this.#isReturning)) this.sendPresenter(this.uID)
    this.removeParticipant(id)
  }

  // What the classroom service hears

  _onBroadcastStarted() {
    if (!this._isJoined) return
    this.#isQueued = !websocketConnected
    if (!this.#isQueued) setTimeout(() => void this.#reportStart(), beforeReport)
  }
  async #reportStart() {
    if (this.isOver || this.#isKnown) return
    this.#isKnown = true
    const { id, name, icon, time } = this.#classroom
    try {
      const started = await notifyLiveClassroomStart(id, { broadcasterID: this.uID })
      if (this.isOver) return
      observables.triggerLiveClassroomObservable({
        channelID: id,
        channelName: name,
        channelIcon: icon,
        channelCreatedTime: time,
        broadcastID: started.broadcastID,
        broadcastingAdminID: started.broadcastingAdminID || auth.id,
        jitsiBroadcasterID: this.uID,
        liveClassHosts: started.liveClassHosts ?? this.liveClassHosts,
        delete: false,
        waitForHost: false,
      })
    } catch {
      this.#onRefused()
    }
  }

  _onBroadcastJoined() {
    if (!this._isJoined || this.#isReturning) return
    this.#isQueued = !websocketConnected
    if (!this.#isQueued) void this.#reportJoin()
  }
  async #reportJoin() {
    if (this.isOver || this.#isKnown) return
    this.#isKnown = true
    try {
      await participantJoinedApi(this.#classroom.broadcastID ?? '', this.#classroom.id)
    } catch {
      this.#onRefused()
    }
  }

  #onRefused() {
    this.#isKnown = false
    if (this.isOver) return
    showFailure(somethingWrong)
    this.stop()
    broadcastObservables.triggerLiveClassroomStartErrorObserver()
  }

  #reportExit() {
    if (!this._isJoined || !(this.#isKnown || this.#isEndForAll)) return
    const { id, broadcastID } = this.#classroom
    // Who leaves before the class has got its number leaves nobody behind in it.
    if (this.#isEndForAll || (this._iAmBroadcaster && !broadcastID))
      notifyLiveClassroomStop(id).catch(log('The class was not ended'))
    else if (!broadcastID) return
    else if (this._amIHost) exitFromHostApi(id, broadcastID).catch(log('The exit was not reported'))
    else if (!this.#isReturning) void participantLeftApi(broadcastID, id)
  }

  // The end

  /** Ends the user's part in the class, or the class for everybody. */
  stop(isEndForAll = false) {
    if (this.#isStopping) return
    this.#isStopping = true
    this.#isEndForAll = isEndForAll
    const steps = [
      () => this.emit(this.EVENTS.STOP_SESSION),
      () => this.removeAllCommands(),
      () => void this._room?.leave().catch(log('The conference was not left')),
      () => void this.#connection?.disconnect().catch(log('The connection was not closed')),
      () => this.#end(),
    ]
    for (const step of steps) {
      try {
        step()
      } catch (error) {
        log('The class did not end cleanly')(error)
      }
    }
  }

  /** A lost connection ends nobody else's class: others wait for a host to come back. */
  #onFailed() {
    if (this.#isStopping) return
    this.stop()
    ClassroomPageObservables.triggerJitsiConnectionFailedObservable()
  }

  #end() {
    this.isOver = true
    this.#isQueued = false
    this.#stops.forEach((stop) => stop())
    MediaDeviceModule.setMode(AudioMode.DEFAULT).catch(log('Failed to set audio mode DEFAULT'))
    JitsiMeetAndroidModule.abortOngoingConferenceService()
    ClassroomPageObservables.triggerGridViewToggledObservable(false)
    this.#setStatus('disconnected')
    this.#reportExit()
    this.endTracks()
  }
}
