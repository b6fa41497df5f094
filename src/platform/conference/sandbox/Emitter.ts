/**
 * Keeps listeners by event name in sets, so adding the same one twice still calls it once.
 */
type Listener = (...values: never[]) => void

export class Emitter {
  readonly #listeners = new Map<string, Set<Listener>>()
  addEventListener(event: string, listener: Listener) {
    const held = this.#listeners.get(event) ?? new Set()
    this.#listeners.set(event, held.add(listener))
  }
  removeEventListener(event: string, listener: Listener) {
    this.#listeners.get(event)?.delete(listener)
  }
  emit(event: string, ...values: unknown[]) {
    // Goes through a copy, so listeners may add or remove others meanwhile.
    for (const listener of [...(this.#listeners.get(event) ?? [])]) listener(...(values as never[]))
  }
}
