import type { ConferenceTrack } from './types'

type Player = HTMLAudioElement & { setSinkId?: (id: string) => Promise<void> }

let sink = 'default'
const players = new Set<Player>()

export const currentSink = () => sink
export async function setSink(id: string) {
  await Promise.all([...players].map((player) => player.setSinkId?.(id)))
  sink = id
}

/** A page hears another participant only through an element of its own. */
export function playSound(track: ConferenceTrack): () => void {
  const player: Player = new Audio()
  player.srcObject = track.getOriginalStream() ?? null
  players.add(player)
  if (sink !== 'default') void player.setSinkId?.(sink).catch(() => undefined)
  // The user has pressed "Join", so the browser lets it begin.
  player.play().catch((error) => console.warn('No sound', error))
  return () => {
    players.delete(player)
    player.pause()
    player.srcObject = null
  }
}
