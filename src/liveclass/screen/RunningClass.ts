import { getClassroomByIDApi } from '@/api/classrooms'
import { getLiveClassroomStatusApi, participantJoinedApi, participantLeftApi } from '@/api/liveClass'
import { convertDuration } from '@/core/common/durations'
import { asFailure, shouldRetryApiCall } from '@/core/services/failure'
import { subject, type Observable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import {
  getBroadcastComponent,
  getIsFullScreenMode,
  getLiveClassroomData,
  setBroadcastComponent,
  setDisconnectedByOther,
  setIsFullScreenMode,
  setIsLiveClassCameraOff,
  type ConnectedClass,
} from '@/core/common/liveClassroomData'
import { auth, setMediaDevices, user } from '@/core/user/session'
import { Broadcast } from '@/liveclass/conference/Broadcast'
import type { BroadcastStatus } from '@/liveclass/conference/types'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import {
  resetAll,
  setBroadcast,
  setIsGridViewScreen,
  setIsWhiteBoardScreen,
} from '@/liveclass/state/participantState'
import { MediaDeviceModule } from '@/platform/conference/device'
import { hideKeyboard } from '@/platform/keyboard'
import type { ClassroomRecord, LiveClassRecord, LiveClassroomDataRecord } from '@/records/classroom'
import { whatRecordMeans } from './whatRecordMeans'

interface State {
  status: BroadcastStatus
  /** Its hosts and its number follow the service's records. */
  classroom: ClassroomRecord
  broadcast?: Broadcast
  showWaitForHostDialog: boolean
  isGridView: boolean
  whiteboardScreen: boolean
}

const retryAfter = 5000

const liveFields = ({
  jitsiBroadcasterID,
  broadcastingAdminID,
  broadcastID,
  liveClassHosts,
}: LiveClassRecord) => ({
  jitsiBroadcasterID,
  broadcastingAdminID,
  broadcastID,
  liveClassHosts,
})

/** The user's part in one live class, from the request to its end. It goes on whatever page is shown beneath. */
export class RunningClass implements ConnectedClass {
  #state: State
  readonly #changes = subject<void>(false)
  #since = 0
  #isOver = false

  constructor(readonly request: LiveClassroomDataRecord) {
    this.#state = {
      status: 'init',
      classroom: request.classroom,
      showWaitForHostDialog: false,
      isGridView: false,
      whiteboardScreen: false,
    }
  }

  get = () => this.#state
  subscribe = (changed: () => void) => {
    const subscription = this.#changes.source.subscribe(changed)
    return () => subscription.unsubscribe()
  }
  #set(patch: Partial<State>) {
    this.#state = { ...this.#state, ...patch }
    this.#changes.publish()
  }

  /** Follows everything that concerns the class until the result is called. */
  open(): () => void {
    const follow = <T>(source: Observable<T>, listener: (value: T) => void) => source.subscribe(listener)
    const subscriptions = [
      follow(observables.getLiveClassroomObservable(), (record) => this.#onRecord(record)),
      follow(observables.getSocketReconnectionObservable(), () => this.#onReconnected()),
      follow(broadcastObservables.getLiveClassroomStartErrorObserver(), () => this.disconnect()),
      follow(ClassroomPageObservables.getJitsiConnectionFailedObservable(), () => this.disconnect()),
      follow(ClassroomPageObservables.getLiveClassFullscreenObservable(), hideKeyboard),
      follow(ClassroomPageObservables.getGridViewToggledObservable(), (isGridView) => {
        if (getIsFullScreenMode()) this.#showGrid(isGridView)
      }),
      follow(ClassroomPageObservables.getWhiteboardScreenSharingObservable(), ({ whiteboardScreen }) => {
        if (whiteboardScreen) {
          if (!getIsFullScreenMode()) ClassroomPageObservables.triggerLiveClassFullScreenObservable(true)
          this.#showGrid(false)
        }
        setIsWhiteBoardScreen(whiteboardScreen)
        this.#set({ whiteboardScreen })
      }),
    ]
    const stopDevices = MediaDeviceModule.listen((devices) => {
      setMediaDevices(devices)
      broadcastObservables.triggerMediaDevicesObservable(devices)
    })
    const clock = setInterval(() => {
      if (!this.#since) return
      const seconds = Math.round((Date.now() - this.#since) / 1000)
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

  #showGrid(isGridView: boolean) {
    setIsGridViewScreen(isGridView)
    this.#set({ isGridView })
  }

  /** Once the realtime channel stands: enters the class, if it is as the request says. */
  onStartOrJoinLive = async () => {
    const { classroom, type } = this.request
    const broadcast = new Broadcast()
    setBroadcast(broadcast)
    setBroadcastComponent(this)
    setDisconnectedByOther(false)
    this.#set({ broadcast, status: 'connecting' })
    try {
      const { broadcasting = false } = await getLiveClassroomStatusApi(classroom.id)
      if (this.#isOver) return
      if (broadcasting === (type === 'start')) return this.disconnect()
      const container = { setBroadcastStatus: (status: BroadcastStatus) => this.#onStatus(status) }
      const broadcaster = type === 'start'
      const isReturning = !broadcaster && sameId(this.#state.classroom.broadcastingAdminID, auth.id)
      await broadcast.start(
        { broadcaster, classroom: this.#state.classroom, user, container, twoWayMode: true },
        isReturning,
      )
    } catch {
      this.disconnect()
    }
  }

  #onStatus(status: BroadcastStatus) {
    if (this.#isOver) return
    if (status === 'connected') this.#since ||= Date.now()
    this.#set({ status })
  }

  #onRecord(record: LiveClassRecord) {
    const { classroom, showWaitForHostDialog, broadcast } = this.#state
    if (!sameId(record.channelID, classroom.id)) return
    const isInside = !!broadcast
    const meaning = whatRecordMeans(record, classroom, {
      isInside,
      isWaiting: showWaitForHostDialog,
      me: auth.id,
    })
    if (meaning === 'ended') return this.stopLiveClassroom()
    if (meaning === 'host away') {
      this.#set({ showWaitForHostDialog: true })
      if (classroom.broadcastID) void participantLeftApi(classroom.broadcastID, classroom.id)
      return
    }
    if (meaning === 'host back') {
      const broadcastID = record.broadcastID ?? classroom.broadcastID
      // Its failure changes nothing: the user is in the class all the same.
      if (broadcastID) participantJoinedApi(broadcastID, classroom.id).catch(() => undefined)
    }
    broadcast?.follow(record)
    this.#set({
      showWaitForHostDialog: false,
      classroom: { ...classroom, ...liveFields(record), broadcasting: true },
    })
  }

  #onReconnected() {
    const { broadcast } = this.#state
    if (broadcast?._isJoined && broadcast.getIsBroadcastJoiningOnQueue()) {
      if (broadcast.amIAdmin) broadcast._onBroadcastStarted()
      else broadcast._onBroadcastJoined()
    }
    void this.#reload()
  }
  /** Records that came while the channel was away are lost. */
  async #reload() {
    if (this.#isOver) return
    try {
      const classroom = await getClassroomByIDApi(this.request.classroom.id)
      const { broadcast, showWaitForHostDialog } = this.#state
      if (this.#isOver) return
      if (!classroom.broadcasting) {
        // A start that had to wait for the channel is only just being told.
        if (broadcast?._isJoined && !broadcast.amIAdmin && !showWaitForHostDialog) this.stopLiveClassroom()
        return
      }
      broadcast?.follow({ ...classroom, channelID: classroom.id })
      this.#set({ classroom })
    } catch (error) {
      if (shouldRetryApiCall(asFailure(error).status)) setTimeout(() => void this.#reload(), retryAfter)
    }
  }

  /** Leaves the class, or ends it for everybody. */
  disconnect(endForAll = false) {
    if (this.#isOver) return
    this.#isOver = true
    const { broadcast } = this.#state
    if (getBroadcastComponent() === this) setBroadcastComponent(null)
    setIsLiveClassCameraOff(true)
    this.#set({
      status: 'disconnected',
      showWaitForHostDialog: false,
      isGridView: false,
      whiteboardScreen: false,
    })
    broadcast?.stop(endForAll)
    resetAll()
    if (endForAll) ClassroomPageObservables.triggerIsClassroomLiveObservable(false)
    setIsFullScreenMode(false)
    if (getLiveClassroomData() === this.request)
      ClassroomPageObservables.triggerLiveClassroomDataObservable(undefined)
  }

  /** Somebody else has ended it; if it comes back, so does the user. */
  stopLiveClassroom = () => {
    const wasInside = !this.#isOver && !!this.#state.broadcast
    this.disconnect()
    if (wasInside) setDisconnectedByOther(true)
  }
}
