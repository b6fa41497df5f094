import type { Broadcast } from '@/liveclass/conference/Broadcast'
import type { ClassroomRecord } from '@/records/classroom'

/** What the screen of a live class hands to each piece that it is made of. */
export interface LiveClassView {
  broadcast: Broadcast
  /** Its hosts and broadcast id are always those of now. */
  classroom: ClassroomRecord
  /** Otherwise it is a small box above the pages. */
  fullScreenLiveRoom: boolean
  isPortrait: boolean
  isGridView: boolean
  whiteboardScreen: boolean
}

/** What the screen asks of the bar along its bottom. */
export interface BottomControlsHandle {
  showExitAlert(): void
  onClickStopScreensharing(): void
}
export interface BottomControlsProps extends LiveClassView {
  ref: React.Ref<BottomControlsHandle>
  /** The page beneath. */
  pageName: string
  onPressClose(endForAll: boolean): void
}

export interface LargeVideoScreenProps extends LiveClassView {
  onStopScreenSharing(): void
}
