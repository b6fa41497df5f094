/*
 * Turns the events of conference tracks into messages for the live class state: which tracks an id
 * holds, and when a shared screen enters or leaves the participant list. Adding a track attaches
 * its listeners, and its sound where needed, and stores one cleanup for both, which removal or the
 * end of the conference runs.
 */
import { getOriginalJitsiUserID } from '@/liveclass/state/people'
import { getLiveClass, tell } from '@/liveclass/state/running'
import { playSound } from '@/platform/conference'
import { JitsiTrackEvents, type ConferenceTrack } from '@/platform/conference/types'
import { FakeParticipant, MediaType, VideoType } from './enums'
import { listen } from './listen'

const settle = 200

const isScreen = (track: ConferenceTrack) =>
  track.getType() === MediaType.VIDEO && track.getVideoType() === VideoType.DESKTOP

/** A shared screen counts as a participant of its own. */
export function getParticipantIDFromTrack(track: ConferenceTrack): string {
  // A screen without a source name gets its owner's id and a suffix: owner "ab12" gives
  // "ab12-screen".
  const source = track.getSourceName?.()
  const owner = track.getParticipantId() || getOriginalJitsiUserID(source)
  return isScreen(track) ? source || `${owner}-screen` : owner
}

/** Follows everybody's tracks in one conference. */
export class TrackKeeper {
  #isOver = false
  readonly #ends = new Map<ConferenceTrack, () => void>()
  /**
   * Tracks taken out after a type change and waiting to be added again.
   */
  readonly #moving = new Set<ConferenceTrack>()

  onAdded = (track: ConferenceTrack) => {
    const id = getParticipantIDFromTrack(track)
    // A track that is added twice first loses its earlier listeners and sound, so nothing runs
    // double.
    this.#ends.get(track)?.()
    const stop = listen(track, {
      [JitsiTrackEvents.TRACK_MUTE_CHANGED]: () => this.#onMuteChanged(track),
      [JitsiTrackEvents.TRACK_VIDEOTYPE_CHANGED]: () => this.#onTypeChanged(track),
    })
    // The user's own microphone isn't played back to them.
    const silence = track.getType() === MediaType.AUDIO && !track.isLocal() ? playSound(track) : undefined
    this.#ends.set(track, () => {
      stop()
      silence?.()
    })
    if (isScreen(track) && !track.isMuted()) this.#showScreen(track, id)
    tell({ type: 'tracks', id, change: (old) => [...old.filter((other) => other !== track), track] })
  }

  onRemoved = (track: ConferenceTrack) => {
    // Calls off a pending return, so the timer can't bring back a track that has been removed.
    this.#moving.delete(track)
    this.#ends.get(track)?.()
    this.#ends.delete(track)
    const { tracks, everybody } = getLiveClass()
    // Searched by the track itself, because after a type change its computed id is no longer the
    // one it is held under.
    const [id] = Object.entries(tracks).find(([, held]) => held.includes(track)) ?? []
    if (id === undefined) return
    if (everybody.some(({ jitsiUserID, fakeParticipant }) => jitsiUserID === id && fakeParticipant))
      tell({ type: 'left', id })
    tell({ type: 'tracks', id, change: (old) => old.filter((other) => other !== track) })
  }

  #showScreen(track: ConferenceTrack, id: string) {
    const owner = track.getParticipantId() || getOriginalJitsiUserID(id)
    const kind = track.isLocal() ? FakeParticipant.LocalScreenShare : FakeParticipant.RemoteScreenShare
    tell({ type: 'screen', owner, id, kind })
  }

  #onMuteChanged(track: ConferenceTrack) {
    if (!isScreen(track)) return
    const id = getParticipantIDFromTrack(track)
    // Only the entry leaves; the track stays held, so unmuting just has to show the screen again.
    if (track.isMuted()) tell({ type: 'left', id })
    else this.#showScreen(track, id)
  }

  /** A camera that turns into a screen moves to an entry of its own, and back again. */
  #onTypeChanged(track: ConferenceTrack) {
    this.onRemoved(track)
    // Must follow onRemoved, which clears this mark. With changes at 0 and 100 ms, the timer at
    // 200 adds the track and the one at 300 finds no mark.
    this.#moving.add(track)
    setTimeout(() => {
      if (this.#moving.delete(track) && !this.#isOver) this.onAdded(track)
    }, settle)
  }

  end() {
    // Keeps timers still pending from attaching new listeners after the cleanup.
    this.#isOver = true
    for (const end of this.#ends.values()) end()
    this.#ends.clear()
  }
}
