import { useHeld, held } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import type { LiveClassroomDataRecord } from '@/records/classroom'

const running = held<LiveClassroomDataRecord | undefined>(undefined)('get', 'set')
ClassroomPageObservables.getLiveClassroomDataObservable().subscribe(running.set)

/** The live class that the user is in; whoever opens later than it began finds it here. */
export const getLiveClassroomData = () => running.get().value
export const useLiveClassroomData = () => useHeld(running.get)

let isCameraOff = true
/** Whether the user's own camera is off in the live class; only one page at a time can use it. */
export const getIsLiveClassCameraOff = () => isCameraOff
export const setIsLiveClassCameraOff = (off: boolean) => void (isCameraOff = off)

let isFullScreen = false
/** Whether the live class fills the screen, and whether it then shows all participants in a grid. */
export const getIsFullScreenMode = () => isFullScreen
export const setIsFullScreenMode = (full: boolean) => void (isFullScreen = full)
let isGrid = false
export const getIsGridViewScreen = () => isGrid
export const setIsGridViewScreen = (grid: boolean) => void (isGrid = grid)

/** The live class that is connected, if any: leaving it leaves the others in it. */
export interface ConnectedClass {
  disconnect(): void
}
let connected: ConnectedClass | null = null
export const getBroadcastComponent = () => connected
export const setBroadcastComponent = (running: ConnectedClass | null) => void (connected = running)

let wasCutOff = false
/** Whether the user was put out of the class by its end, and would go on in it if it came back. */
export const getDisconnectedByOther = () => wasCutOff
export const setDisconnectedByOther = (cutOff: boolean) => void (wasCutOff = cutOff)
