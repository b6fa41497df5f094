/*
 * Keeps the list of participants and, separately, a map from participant id to tracks, and carries
 * a small event emitter beside them. A change to the list goes through changeParticipants, which
 * replaces the value and then triggers an observable; changeTracks does the same for tracks.
 * Joining and leaving update the list first and then call the two view decisions, so these run
 * against the new state.
 */
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import {
  decideToAutoChangeView_GridAndLargeVideo,
  decideToChangeLargeVideoUserWhileJoinOrLeftParticipant,
} from '@/liveclass/state/participantState'
import type { Conference } from '@/platform/conference/types'
import { UserActions } from './enums'
import type { ParticipantRecord, Tracks } from './types'

const events = { STOP_SESSION: 'stop_session', STOP_IOS_SCREENSHARE: 'stop_ios_screenshare' } as const
type Listener = (data?: unknown) => void

/** Who is in the conference, and what each of them sends. */
export class ConferenceMembers {
  readonly EVENTS = events
  _room: Conference | undefined
  _isJoined = false
  _myJitsiID = ''
  joinedTime: Date | undefined
  readonly _remoteTracks = new Map<string, Tracks>()
  #participants: readonly ParticipantRecord[] = []
  readonly #listeners = new Map<string, Listener[]>([
    [events.STOP_SESSION, []],
    [events.STOP_IOS_SCREENSHARE, []],
  ])

  get uID() {
    return this._myJitsiID
  }
  /** The user comes first. A new list with each change. */
  get participants() {
    return this.#participants
  }
  /**
   * The observable fires after the new list is in place, even when the callback returns the old
   * one unchanged.
   */
  changeParticipants(change: (old: readonly ParticipantRecord[]) => readonly ParticipantRecord[]) {
    this.#participants = change(this.#participants)
    broadcastObservables.triggerParticipantObservable()
  }

  getTracks(id: string): Tracks | undefined {
    return this._remoteTracks.get(id)
  }
  startTracks(id: string) {
    // Tracks already held under this id stay, and no observable is triggered.
    if (!this._remoteTracks.has(id)) this._remoteTracks.set(id, [])
  }
  protected changeTracks(id: string, change: (old: Tracks) => Tracks) {
    // An id without an entry starts from an empty list, so its tracks may come before startTracks.
    this._remoteTracks.set(id, change(this._remoteTracks.get(id) ?? []))
    broadcastObservables.triggerRemoteTrackChangeObservable()
  }

  protected addParticipant(jitsiUserID: string) {
    this._remoteTracks.set(jitsiUserID, [])
    const unknown = { firstName: '', lastName: '', avatar: '', token: '', joinedTime: '', sorvaneUser: 0 }
    this.changeParticipants((old) => [...old, { jitsiUserID, ...unknown }])
    decideToChangeLargeVideoUserWhileJoinOrLeftParticipant(jitsiUserID, false)
    decideToAutoChangeView_GridAndLargeVideo(jitsiUserID, UserActions.JOIN)
  }
  protected removeParticipant(id: string) {
    // An id that isn't listed triggers no participant observable, but both decisions below still
    // run.
    if (this.#participants.some(({ jitsiUserID }) => jitsiUserID === id))
      this.changeParticipants((old) => old.filter(({ jitsiUserID }) => jitsiUserID !== id))
    decideToChangeLargeVideoUserWhileJoinOrLeftParticipant(id, true)
    decideToAutoChangeView_GridAndLargeVideo(id, UserActions.LEFT)
  }

  on(name: string, listener: Listener) {
    // A new array replaces the old one, so an emit already under way finishes with the listeners
    // it began with.
    this.#listeners.set(name, [...(this.#listeners.get(name) ?? []), listener])
  }
  removeListener(name: string, listener: Listener) {
    const held = this.#listeners.get(name)
    if (!held) throw new Error(`Can't remove a listener. Event "${name}" doesn't exits.`)
    // Drops every occurrence: a listener added twice is gone after one call.
    this.#listeners.set(
      name,
      held.filter((other) => other !== listener),
    )
  }
  emit(name: string, data?: unknown) {
    // The two events set up above have a list from the start, so without listeners they pass
    // silently; only a name never registered gets the warning.
    const held = this.#listeners.get(name)
    if (held) held.forEach((listener) => listener(data))
    else console.warn(`Nobody listens to "${name}"`)
  }
  /** Lets an iPhone's user end the system's own screen broadcast. */
  triggerStopScreenshare() {
    this.emit(events.STOP_IOS_SCREENSHARE)
  }
}
