import { JitsiTrackEvents, type Conference, type ConferenceTrack } from './types'

const isScreen = (track: ConferenceTrack) => track.getVideoType() === 'desktop'

/**
 * The library sends one picture for each participant and refuses a second. So a shared screen takes the camera's
 * place, and gives it back when it ends.
 */
export function onePicture(room: Conference): Conference {
  const add = room.addTrack.bind(room)
  const replace = room.replaceTrack.bind(room)
  let sent: ConferenceTrack | undefined
  let camera: ConferenceTrack | undefined

  const send = async (track: ConferenceTrack) => {
    const old = sent
    sent = track
    await (old ? replace(old, track) : add(track))
  }
  const onMuted = (screen: ConferenceTrack) => {
    if (screen !== sent || !screen.isMuted() || !camera) return
    send(camera).catch((error) => console.warn('The camera did not come back', error))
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
  room.replaceTrack = async (old, track) =>
    track.getType() === 'audio' ? replace(old, track) : room.addTrack(track)
  room.addEventListener('conference.trackRemoved', (track: ConferenceTrack) => {
    // One that was closed by its owner, not one that made way.
    if (track === sent) sent = undefined
    if (track === camera && !sent) camera = undefined
  })
  return room
}
