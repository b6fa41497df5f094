import { JitsiConferenceEvents, type Conference, type ConferenceTrack } from './types'

/**
 * The server hands the last presence of everybody to whoever comes later. The library leaves what was taken back in it
 * until the next one is sent, so newcomers would follow orders that are long over; and what a track is that was opened
 * by somebody alone it adds only with the bridge's help, so newcomers would take it for a muted camera.
 */
export function lastPresence(room: Conference): Conference {
  const send = room.sendCommand.bind(room)
  const remove = room.removeCommand.bind(room)
  const sent = new Set<string>()
  let changes = 0
  let isWaiting = false
  const renew = () => {
    isWaiting = false
    // Only a presence that says something new is sent.
    send('changes', { value: ++changes })
  }
  room.sendCommand = (name, command) => {
    sent.add(name)
    send(name, command)
  }
  room.removeCommand = (name) => {
    remove(name)
    if (!sent.delete(name) || isWaiting) return
    isWaiting = true
    queueMicrotask(renew)
  }
  room.addEventListener(JitsiConferenceEvents.TRACK_ADDED, (track: ConferenceTrack) => {
    if (!track.isLocal()) return
    const kind = track.getType()
    // The library's own names: it writes over them when something changes.
    if (kind === 'video') send('videoType', { value: track.getVideoType() ?? 'camera' })
    send(`${kind}muted`, { value: String(track.isMuted()) })
  })
  return room
}
