import type { ParticipantRecord } from '@/liveclass/conference/types'
import { storage } from '@/core/kept/storage'
import { hold, isHeld } from '@/platform/lock'

const lock = 'class marker'
const text = () => Math.random().toString(36).slice(2)

/**
 * Tells the others in a class that the same user is back, also after the app was closed: the newest entry hides the
 * older ones. It opens nothing, and goes with the session.
 */
export class ClassMarker {
  token = text() + text()
  /** The user's own entries, with those of lost lines. */
  #ids: readonly string[] = []
  /** Another window is in the class with the marker that is kept, and must not pass for a lost line. */
  #isSecond = false
  release: () => unknown = () => undefined

  async take() {
    this.#isSecond = await isHeld(lock)
    if (this.#isSecond) return
    this.release = hold(lock)
    const [token, ...ids] = (await storage.get('classMarker'))?.split(' ') ?? []
    if (token) this.token = token
    this.#ids = ids
  }
  #keep() {
    const kept = [this.token, ...this.#ids.slice(-5)].join(' ')
    if (!this.#isSecond) storage.set('classMarker', kept).catch(() => undefined)
  }
  joinedAs(id: string) {
    this.#ids = [...this.#ids, id]
    this.#keep()
  }
  /** Whoever copies it would hide the user, or be hidden. */
  isCopiedBy = ({ token, jitsiUserID }: ParticipantRecord) =>
    token === this.token && !this.#ids.includes(jitsiUserID)
  renew() {
    this.token = text() + text()
    this.#keep()
  }
}
