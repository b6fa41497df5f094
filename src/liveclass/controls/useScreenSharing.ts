/*
 * Gives callers one start and one stop, whether the app controls sharing or the system's picker
 * does. With a picker both merely show it, and its callback then tells the broadcast.
 */
import { useEffect, useEffectEvent } from 'react'
import type { Broadcast } from '@/liveclass/conference/Broadcast'
import { useScreenBroadcast } from '@/platform/screenBroadcast'

/** Starts and stops the sharing of the user's screen, on each device in its own way. */
export function useScreenSharing(broadcast: Broadcast) {
  const start = () => void broadcast.onClickStartShareScreen()
  const stop = () => void broadcast.onClickStopScreenshare()
  const system = useScreenBroadcast((enabled) => (enabled ? start() : stop()))
  // Reads the latest picker without the listeners being attached again at each render.
  const onWanted = useEffectEvent(() => {
    if (broadcast.screenSharing) system?.show()
  })
  useEffect(() => {
    const { STOP_SESSION, STOP_IOS_SCREENSHARE } = broadcast.EVENTS
    // One function for both events, kept so that removeListener finds it.
    const end = () => onWanted()
    for (const event of [STOP_SESSION, STOP_IOS_SCREENSHARE]) broadcast.on(event, end)
    return () => {
      for (const event of [STOP_SESSION, STOP_IOS_SCREENSHARE]) broadcast.removeListener(event, end)
    }
  }, [broadcast])
  return { picker: system?.picker, start: system?.show ?? start, stop: system?.show ?? stop }
}
