import { JitsiTrackEvents, type Conference, type ConferenceTrack } from './types'

const isScreen = (track: ConferenceTrack) => track.getVideoType() === 'desktop'

/** While the other side changes what it sends, the library refuses; a moment later it agrees. */
async function insist(send: () => Promise<unknown>) {
  for (let tries = 1; ; tries++) {
    try {
      return await send()
    } catch (error) {
      if (tries === 5) throw error
      await new Promise((done) => setTimeout(done, tries * 400))
    }
  }
}

/**
 * The library sends one picture for each participant and refuses a second. So a shared screen takes the camera's
 * place, and gives it back when it ends.
 */
export function onePicture(room: Conference): Conference {
  const addNow = room.addTrack.bind(room)
  const replaceNow = room.replaceTrack.bind(room)
  const add = (track: ConferenceTrack) => insist(() => addNow(track))
  const replace = (old: ConferenceTrack, track: ConferenceTrack | null) =>
    insist(() => replaceNow(old, track))
  let sent: ConferenceTrack | undefined
  let camera: ConferenceTrack | undefined

  const send = async (track: ConferenceTrack) => {
    const old = sent
    sent = track
    try {
      await (old ? replace(old, track) : add(track))
    } catch (error) {
      if (sent === track) sent = old
      throw error
    }
  }
  const showCamera = () => {
    // One that was turned off meanwhile had no place to leave.
    if (camera && !camera.isMuted())
      send(camera).catch((error) => console.warn('The camera did not come back', error))
  }
  const onMuted = (screen: ConferenceTrack) => {
    if (screen === sent && screen.isMuted()) showCamera()
  }

  room.addTrack = async (track) => {
    if (track.getType() === 'audio') return add(track)
    if (isScreen(track)) track.addEventListener(JitsiTrackEvents.TRACK_MUTE_CHANGED, () => onMuted(track))
    else {
      camera = track
      // It waits for the end of the sharing.
      if (sent && isScreen(sent) && !sent.isMuted()) return
    }
    await send(track)
  }
  room.replaceTrack = async (old, track) => {
    // The library comes here itself: to add a track, and to take one out when its owner closes it.
    if (!old) return replaceNow(old, track)
    if (!track || track.getType() === 'audio') return replace(old, track)
    return room.addTrack(track)
  }
  const leaveNow = room.leave.bind(room)
  room.leave = () => {
    // All tracks go now, and none comes back.
    sent = camera = undefined
    return leaveNow()
  }
  room.addEventListener('conference.trackRemoved', (track: ConferenceTrack) => {
    // One that was closed by its owner, not one that made way.
    if (track !== sent) return
    sent = undefined
    if (isScreen(track)) showCamera()
    else camera = undefined
  })
  return room
}
