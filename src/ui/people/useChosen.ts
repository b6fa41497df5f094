/*
 * Holds the chosen people and compares them by id, so another object for the same person still
 * counts as that person. Changes build on the state that is held at that moment, so several in a
 * row don't overwrite each other.
 */
import { useState } from 'react'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'

/** Those who were ticked in a list, in the order in which they were. Another choice than `before` is unsaved work. */
export function useChosen<T extends { id: Id }>(before: readonly T[] = []) {
  // Later values of `before` are ignored; the first stays the measure for unsaved work, whatever
  // the order.
  const [first] = useState(before)
  const [chosen, setChosen] = useState(first)
  const has = ({ id }: T, among: readonly T[] = chosen) => among.some((one) => sameId(one.id, id))
  const without = (people: readonly T[]) => (held: readonly T[]) => held.filter((one) => !has(one, people))
  useUnsavedWork(
    chosen !== first && (chosen.length !== first.length || !chosen.every((one) => has(one, first))),
  )
  return {
    chosen,
    has: (person: T) => has(person),
    toggle: (person: T) =>
      setChosen((held) => (has(person, held) ? without([person])(held) : [...held, person])),
    add: (people: readonly T[]) =>
      setChosen((held) => [...held, ...people.filter((person) => !has(person, held))]),
    remove: (...people: T[]) => setChosen(without(people)),
    clear: () => setChosen([]),
  }
}
