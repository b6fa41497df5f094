import { getClassroomByIDApi } from '@/api/classrooms'
import { getLiveClassroomStatusApi, participantJoinedApi, participantLeftApi } from '@/api/liveClass'
import { steadyNow } from '@/core/common/clock'
import { ClassroomRole } from '@/core/common/enums'
import { convertDuration } from '@/core/common/durations'
import { sameId } from '@/core/common/ids'
import {
  getBroadcastComponent,
  getLiveClassroomData,
  setBroadcastComponent,
  setDisconnectedByOther,
  setIsLiveClassCameraOff,
  type ConnectedClass,
} from '@/core/live/liveClassroomData'
import { showFailure } from '@/core/common/toast'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import type { Observable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { changeRecord } from '@/core/kept/cache'
import { asFailure, shouldRetryApiCall, somethingWrong } from '@/core/services/failure'
import { silent } from '@/core/services/silent'
import { auth, setMediaDevices, setWhiteboardWritePermissionState, user } from '@/core/user/session'
import { Broadcast } from '@/liveclass/conference/Broadcast'
import { classEnds } from '@/liveclass/conference/classEnds'
import { exitUnderWay } from '@/liveclass/conference/ClassReports'
import type { BroadcastStatus } from '@/liveclass/conference/types'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import { getLiveClass, tell } from '@/liveclass/state/running'
import { MediaDeviceModule } from '@/platform/conference/device'
import type { LiveClassRecord, LiveClassroomDataRecord } from '@/records/classroom'
import { isTaken, whatRecordMeans } from './whatRecordMeans'

const retryAfter = 5000
/** Whoever isn't in by then is let out again. */
const patience = 30_000
/** An exit that was sent into a broken line may never be answered. */
const exitPatience = 10_000
/** A host who only reloads has begun again by then. */
const hostPatience = 15_000

/** The user's part in one live class, from the request to its end. It goes on whatever page is shown beneath. */
export class RunningClass implements ConnectedClass {
  broadcast: Broadcast | undefined
  #since = 0
  #isOver = false
  /** How many records of the class have come. */
  #heard = 0
  /** An end that is heard of is the one that the user's last exit has brought. */
  #isLeaving = false

  constructor(readonly request: LiveClassroomDataRecord) {}

  /** Follows everything that concerns the class until the result is called. */
  open(): () => void {
    const follow = <T>(source: Observable<T>, listener: (value: T) => void) => source.subscribe(listener)
    const subscriptions = [
      follow(observables.getLiveClassroomObservable(), (record) => this.#onRecord(record)),
      follow(observables.getClassroomObservables(), (event) => {
        if (sameId(event.channel.id, this.request.classroom.id) && isTaken(event)) this.disconnect()
      }),
      follow(observables.getSocketReconnectionObservable(), () => this.#onReconnected()),
      follow(broadcastObservables.getLiveClassroomStartErrorObserver(), () => this.disconnect()),
      follow(ClassroomPageObservables.getJitsiConnectionFailedObservable(), () => this.disconnect()),
    ]
    const stopDevices = MediaDeviceModule.listen((devices) => {
      setMediaDevices(devices)
      broadcastObservables.triggerMediaDevicesObservable(devices)
    })
    const clock = setInterval(() => {
      if (!this.#since) return
      const seconds = Math.round((steadyNow() - this.#since) / 1000)
      ClassroomPageObservables.triggerLiveClassDurationObservable(convertDuration(seconds))
    }, 1000)
    return () => {
      this.disconnect()
      clearInterval(clock)
      stopDevices()
      setMediaDevices([])
      subscriptions.forEach((subscription) => subscription.unsubscribe())
    }
  }

  /** Once the realtime channel stands: enters the class, if it is as the request says. */
  onStartOrJoinLive = async () => {
    const { classroom, type } = this.request
    let isStart = type === 'start'
    const broadcast = new Broadcast()
    this.broadcast = broadcast
    setBroadcastComponent(this)
    setDisconnectedByOther(undefined)
    tell({ type: 'status', status: 'connecting' })
    setTimeout(() => {
      if (!this.#isOver && getLiveClass().status === 'connecting')
        ClassroomPageObservables.triggerJitsiConnectionFailedObservable()
    }, patience)
    try {
      const exit = exitUnderWay(classroom.id)
      this.#isLeaving = !!exit
      if (exit) await Promise.race([exit, new Promise((late) => setTimeout(late, exitPatience))])
      const { broadcasting = false } = await getLiveClassroomStatusApi(classroom.id)
      if (this.#isOver) return
      // The exit has left the others waiting for their host, who now goes on by beginning again.
      const { classroom: left } = getLiveClass()
      if (exit && !isStart && !broadcasting && sameId(left.broadcastingAdminID, auth.id)) {
        isStart = true
        tell({ type: 'asked', request: { classroom: left, type: 'start' } })
        tell({ type: 'status', status: 'connecting' })
      }
      this.#isLeaving &&= isStart
      if (broadcasting === isStart) {
        changeRecord('classroom', classroom.id, (old) => ({ ...old, broadcasting }))
        return this.#giveUp()
      }
      // An end that is still on its way is over, or not wanted any more: it would end this class.
      void classEnds.drop(classroom.id)
      // Whoever has missed its start knows neither the class's number, which the join needs, nor its hosts.
      if (!isStart && !getLiveClass().classroom.broadcastID) {
        const loaded = await getClassroomByIDApi(classroom.id)
        if (this.#isOver) return
        tell({ type: 'loaded', classroom: loaded })
      }
      const newest = getLiveClass().classroom
      const container = { setBroadcastStatus: (status: BroadcastStatus) => this.#onStatus(status) }
      await broadcast.start(
        { broadcaster: isStart, classroom: newest, user, container, twoWayMode: true },
        !isStart && sameId(newest.broadcastingAdminID, auth.id),
      )
    } catch {
      this.#giveUp()
    }
  }
  #giveUp() {
    if (this.#isOver) return
    showFailure(somethingWrong)
    this.disconnect()
  }

  #onStatus(status: BroadcastStatus) {
    if (this.#isOver) return
    if (status === 'connected') this.#since ||= steadyNow()
    tell({ type: 'status', status })
  }

  #onRecord(record: LiveClassRecord) {
    const { classroom, isWaitingForHost: isWaiting } = getLiveClass()
    if (this.#isOver || !sameId(record.channelID, classroom.id)) return
    this.#heard++
    if (record.delete && this.#isLeaving && !this.broadcast?.isStartTold) return
    const { broadcast } = this
    const place = { isInside: !!broadcast, isJoined: !!broadcast?._isJoined, isWaiting, me: auth.id }
    const meaning = whatRecordMeans(record, classroom, place)
    if (meaning === 'ended') return this.stopLiveClassroom()
    if (meaning === 'host here') return broadcast?.resume()
    if (meaning === 'host away') {
      tell({ type: 'host away' })
      if (classroom.broadcastID) silent(participantLeftApi(classroom.broadcastID, classroom.id))
      return
    }
    if (meaning === 'host back') {
      const broadcastID = record.broadcastID ?? classroom.broadcastID
      // Its failure changes nothing: the user is in the class all the same.
      if (broadcastID) participantJoinedApi(broadcastID, classroom.id).catch(() => undefined)
    }
    setWhiteboardWritePermissionState(false)
    broadcast?.forgetDrawingRights()
    tell({ type: 'record', record })
    broadcast?.onHosts()
  }

  #onReconnected() {
    const { broadcast } = this
    if (broadcast?.getIsBroadcastJoiningOnQueue()) {
      if (broadcast.amIAdmin) broadcast._onBroadcastStarted()
      else broadcast._onBroadcastJoined()
    }
    void this.#reload()
  }
  /** Records that came while the channel was away are lost. `doubted`: what had been heard when it was not live either. */
  async #reload(doubted?: number) {
    if (this.#isOver) return
    const { broadcast } = this
    // A start that had to wait for the channel is only just being told.
    const isTold = !!broadcast?._isJoined && (!broadcast.amIAdmin || broadcast.isStartTold)
    try {
      const heard = this.#heard
      const classroom = await getClassroomByIDApi(this.request.classroom.id)
      if (this.#isOver) return
      // What has been heard meanwhile is newer.
      if (heard !== this.#heard) return void this.#reload()
      // The classroom was taken from the user meanwhile.
      if (classroom.role === ClassroomRole.GUEST) return this.disconnect()
      const { isWaitingForHost } = getLiveClass()
      if (classroom.broadcasting) {
        const record = { ...classroom, channelID: classroom.id, delete: false, waitForHost: false }
        // The host has come back while nobody could say so, or somebody else has begun another class.
        if (isWaitingForHost) this.#onRecord(record)
        if (this.#isOver) return
        tell({ type: 'loaded', classroom })
        broadcast?.onHosts()
      } else if (isTold && doubted === heard) this.stopLiveClassroom()
      else if (isTold && !isWaitingForHost) this.#doubt()
    } catch (error) {
      if (shouldRetryApiCall(asFailure(error).status))
        setTimeout(() => void this.#reload(doubted), retryAfter)
    }
  }
  /** The class has ended, or its host is away for a moment: only the lost record has told which. */
  #doubt() {
    const { id, broadcastingAdminID } = getLiveClass().classroom
    // Whoever began the class would begin it again, though somebody has ended it.
    const waitForHost = !sameId(broadcastingAdminID, auth.id)
    this.#onRecord({ channelID: id, broadcastingAdminID, delete: true, waitForHost })
    const heard = this.#heard
    setTimeout(() => void this.#reload(heard), hostPatience)
  }

  /** Leaves the class, or ends it for everybody. */
  disconnect(endForAll = false) {
    if (this.#isOver) return
    this.#isOver = true
    const { id } = this.request.classroom
    if (getBroadcastComponent() === this) setBroadcastComponent(null)
    setIsLiveClassCameraOff(true)
    setWhiteboardWritePermissionState(false)
    this.broadcast?.stop(endForAll)
    if (sameId(getLiveClass().classroom.id, id)) tell({ type: 'ended' })
    if (endForAll) {
      ClassroomPageObservables.triggerIsClassroomLiveObservable(false)
      // The service says so, too, but on a slow line late, or never.
      observables.triggerLiveClassroomObservable({ channelID: id, delete: true })
    }
    if (sameId(getLiveClassroomData()?.classroom.id, id))
      ClassroomPageObservables.triggerLiveClassroomDataObservable(undefined)
  }

  /** Somebody else has ended it; if it comes back, so does the user. */
  stopLiveClassroom = () => {
    const wasInside = !this.#isOver && !!this.broadcast
    this.disconnect()
    if (wasInside) setDisconnectedByOther(this.request.classroom.id)
  }
}
