import { useCallback, useEffectEvent, useLayoutEffect, useSyncExternalStore } from 'react'
import { surface } from '@/platform/uncaught'

export interface Subscription {
  unsubscribe(): void
}
export interface Observable<T> {
  subscribe(listener: (value: T) => void): Subscription
}
/** Holds its last value and hands it to each new listener at once. */
export interface Held<T> extends Observable<T> {
  readonly value: T
}

export function subject<T>(holds: boolean, first?: T) {
  const listeners = new Set<{ call: (value: T) => void }>()
  const deliver = (call: (value: T) => void, next: T) => {
    try {
      call(next)
    } catch (error) {
      // The other listeners still run.
      surface(error)
    }
  }
  let value = first as T
  return {
    source: {
      get value() {
        return value
      },
      subscribe(call: (value: T) => void): Subscription {
        const entry = { call }
        listeners.add(entry)
        if (holds) deliver(call, value)
        return { unsubscribe: () => void listeners.delete(entry) }
      },
    } satisfies Held<T>,
    publish(next: T) {
      if (holds) value = next
      // A listener may publish in its turn: whoever comes after it must not end up with the older value.
      for (const entry of [...listeners]) if (listeners.has(entry)) deliver(entry.call, holds ? value : next)
    },
  }
}

type Pair<G extends string, P extends string, O, A extends unknown[]> = { [K in G]: () => O } & {
  [K in P]: (...value: A) => void
}

/** A getter and a trigger over one plain subject. */
export const pair =
  <T>() =>
  <G extends string, P extends string>(get: G, publish: P) => {
    const s = subject<T>(false)
    const source: Observable<T> = s.source
    return { [get]: () => source, [publish]: s.publish } as Pair<G, P, Observable<T>, [value: T]>
  }

/** The same, keeping its last value, which starts as `first`. */
export const held =
  <T>(first: T) =>
  <G extends string, P extends string>(get: G, publish: P) => {
    const s = subject<T>(true, first)
    return { [get]: () => s.source, [publish]: s.publish } as Pair<G, P, Held<T>, [value: T]>
  }

/** Carries only the fact of the event: listeners receive true. */
export const signal = <G extends string, P extends string>(get: G, publish: P) => {
  const s = subject<true>(false)
  const source: Observable<true> = s.source
  return { [get]: () => source, [publish]: () => s.publish(true) } as Pair<
    G,
    P,
    Observable<true>,
    [value?: true]
  >
}

/** Listens from mount to unmount, always with the newest listener. */
export function useObservable<T>(get: () => Observable<T>, listener: (value: T) => void) {
  const onValue = useEffectEvent(listener)
  useLayoutEffect(() => {
    const subscription = get().subscribe((value) => onValue(value))
    return () => subscription.unsubscribe()
  }, [get])
}

/** The last value of a value-keeping pair; the component redraws when it changes. */
export function useHeld<T>(get: () => Held<T>): T {
  const source = get()
  const subscribe = useCallback(
    (changed: () => void) => {
      const subscription = source.subscribe(changed)
      return () => subscription.unsubscribe()
    },
    [source],
  )
  const value = () => source.value
  return useSyncExternalStore(subscribe, value, value)
}
