import { useHeld, held } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { hold, isHeld } from '@/platform/lock'
import type { LiveClassroomDataRecord } from '@/records/classroom'
import type { Id } from '@/records/common'

const running = held<LiveClassroomDataRecord | undefined>(undefined)('get', 'set')
const lock = 'live class'
let release: (() => Promise<void>) | undefined
ClassroomPageObservables.getLiveClassroomDataObservable().subscribe((data) => {
  running.set(data)
  void release?.()
  release = data && hold(lock)
})

/** The live class that the user is in; whoever opens later than it began finds it here. */
export const getLiveClassroomData = () => running.get().value
/** Whether the user is in a class in any window of this browser: a sign-out ends it in all of them. */
export const isInClass = async () => !!getLiveClassroomData() || isHeld(lock)
export const useLiveClassroomData = () => useHeld(running.get)

let isCameraOff = true
/** Whether the user's own camera is off in the live class; only one page at a time can use it. */
export const getIsLiveClassCameraOff = () => isCameraOff
export const setIsLiveClassCameraOff = (off: boolean) => void (isCameraOff = off)

/** The live class that is connected, if any: leaving it leaves the others in it. */
export interface ConnectedClass {
  disconnect(): void
}
let connected: ConnectedClass | null = null
export const getBroadcastComponent = () => connected
export const setBroadcastComponent = (running: ConnectedClass | null) => void (connected = running)

let cutOff: Id | undefined
/** The classroom whose class somebody else has ended for the user, who would go on in it if it came back. */
export const getDisconnectedByOther = () => cutOff
export const setDisconnectedByOther = (classroom: Id | undefined) => void (cutOff = classroom)
