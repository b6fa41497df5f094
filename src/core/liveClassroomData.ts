import { useHeld, held } from './hub'
import { ClassroomPageObservables } from './hubs/classroomPageObservables'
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
