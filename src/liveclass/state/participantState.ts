import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { getIsGridViewScreen, setIsGridViewScreen } from '@/core/common/liveClassroomData'
import type { Broadcast } from '@/liveclass/conference/Broadcast'
import {
  FakeParticipant,
  UserActions,
  VideoQuality,
  VideoType,
  type UserAction,
} from '@/liveclass/conference/enums'
import { largeVideoObservables } from './broadcastObservables'

export { getIsGridViewScreen, setIsGridViewScreen }

let broadcast: Broadcast | undefined
let largeVideoUser = ''
let isWhiteboard = false

export const setBroadcast = (running: Broadcast) => void (broadcast = running)
export const getLargeVideoUser = () => largeVideoUser
export const setIsWhiteBoardScreen = (shown: boolean) => void (isWhiteboard = shown)

const entryOf = (id: string) => broadcast?.participants.find(({ jitsiUserID }) => jitsiUserID === id)
/** A shared screen keeps the large video against everybody else. */
const showsScreen = (id: string) =>
  !!id &&
  !!entryOf(id) &&
  !!broadcast?.getTracks(id)?.some((track) => track.getVideoType() === VideoType.DESKTOP)

/** The person whom a conference id or a screen's id belongs to. */
export const getOriginalJitsiUserID = (id?: string) => id?.split('-')[0] ?? ''

export function setLargeVideoUser(id: string) {
  if (showsScreen(largeVideoUser)) return
  largeVideoUser = id
  largeVideoObservables.triggerLargeVideoUserObsevable(id)
  updateReceiverVideoConstraints()
}

/** Who is shown large is received as well as possible. */
export function updateReceiverVideoConstraints() {
  const sources = largeVideoUser ? [getOriginalJitsiUserID(largeVideoUser)] : []
  try {
    broadcast?._room?.setReceiverConstraints({
      constraints: {},
      defaultConstraints: { maxHeight: VideoQuality.ULTRA },
      onStageSources: sources,
      selectedSources: sources,
    })
  } catch (error) {
    console.warn('Receiver constraints refused', error)
  }
}

/** Lists a shared screen as a participant of its own, right after its owner. */
export function createVirtualParticipant(parent: string, id: string, kind: FakeParticipant) {
  if (!broadcast || entryOf(id)) return
  const owner = entryOf(parent)
  if (!owner) return broadcast.changeParticipants((list) => list)
  broadcast.changeParticipants((list) =>
    list.flatMap((entry) =>
      entry === owner ? [entry, { ...entry, jitsiUserID: id, fakeParticipant: kind, token: '' }] : [entry],
    ),
  )
  broadcast.startTracks(id)
  if (kind !== FakeParticipant.RemoteScreenShare || largeVideoUser === id) return
  if (getIsGridViewScreen()) ClassroomPageObservables.triggerGridViewToggledObservable(false)
  setLargeVideoUser(id)
}

export function decideToChangeLargeVideoUserWhileJoinOrLeftParticipant(id: string, left: boolean) {
  if (!broadcast) return
  const me = broadcast.uID
  if (!left) {
    if (!largeVideoUser || (me && largeVideoUser === me)) setLargeVideoUser(id)
  } else if (id === largeVideoUser) {
    setLargeVideoUser(broadcast.participants.find(({ jitsiUserID }) => jitsiUserID !== me)?.jitsiUserID ?? me)
  }
}

/** Three people or more are shown in a grid, unless a screen or the whiteboard is what matters. */
export function decideToAutoChangeView_GridAndLargeVideo(id: string, action: UserAction) {
  if (!broadcast) return
  const show = ClassroomPageObservables.triggerGridViewToggledObservable
  const isCrowd = broadcast.participants.filter(({ fakeParticipant }) => !fakeParticipant).length > 2
  if (action === UserActions.LEFT && id === largeVideoUser && isCrowd) show(true)
  else if (showsScreen(largeVideoUser)) show(false)
  else if (!isWhiteboard || action === UserActions.NONE) show(isCrowd)
}

export function resetAll() {
  largeVideoUser = ''
  if (broadcast) broadcast.joinedTime = undefined
  broadcast = undefined
  setIsGridViewScreen(false)
  isWhiteboard = false
}
