/*
 * Switches the whiteboard on this device through the hub and sends the matching command through
 * the broadcast.
 */
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import type { Broadcast } from '@/liveclass/conference/Broadcast'

const show = (whiteboardScreen: boolean) =>
  ClassroomPageObservables.triggerWhiteboardScreenSharingObservable({
    whiteboardScreen,
    triggeredBySameUser: true,
  })

/** Whoever opens the board presents, and shares no screen meanwhile. */
export function openWhiteboard(broadcast: Broadcast) {
  // Sharing ends and the presenter role is claimed before the board is shown; closing leaves that
  // role as it is.
  const isPresenter = broadcast.presenter === broadcast.uID
  if (broadcast.screenSharing) void broadcast.onClickStopScreenshare()
  if (!isPresenter) broadcast.sendPresenter(broadcast.uID)
  show(true)
  broadcast._sendStartWhiteboardScreenModeCommand()
}

export function closeWhiteboard(broadcast: Broadcast) {
  show(false)
  broadcast._sendStopWhiteboardScreenModeCommand()
}
