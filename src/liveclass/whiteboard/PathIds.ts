import { getCanvasPathIdApi } from '@/api/whiteboard'
import { deliver } from '@/core/services/attempt'
import type { Id } from '@/records/common'

/** The service names each stroke. Some names are held ready, so that nobody waits for one with the pen down. */
export class PathIds {
  readonly #ready: Id[] = []
  readonly #waiting: ((id: Id) => void)[] = []

  constructor(readonly isWanted: () => boolean) {}

  async order() {
    const reply = await deliver(async () => (this.isWanted() ? getCanvasPathIdApi() : undefined))
    if (!reply || !this.isWanted()) return
    const hand = this.#waiting.shift()
    if (hand) hand(reply.pathID)
    else this.#ready.push(reply.pathID)
  }

  /** Hands over a name at once, or as soon as there is one. */
  take(hand: (id: Id) => void) {
    void this.order()
    const id = this.#ready.shift()
    if (id === undefined) this.#waiting.push(hand)
    else hand(id)
  }
}
