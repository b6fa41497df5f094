import { useEffect, useEffectEvent, useRef } from 'react'
import type { useForm } from './useForm'

/** Fields that belong together, such as an amount and its currency, and what the form works out from them by itself. */
export interface Together<V> {
  typed: readonly (keyof V)[]
  derived?: readonly (keyof V)[]
}

/** Rows get new keys each time they are read, and their prices in other currencies arrive by themselves. */
const isOwn = (name: string) => name === 'key' || name === 'prices'
const textOf = (value: unknown) => JSON.stringify(value, (name, part) => (isOwn(name) ? undefined : part))

/** What others have changed of a record since it was read, but for what the user has typed, and what belongs to that. */
export function theirs<V extends object>(
  before: V,
  next: V,
  mine: V,
  together: readonly Together<V>[],
): Partial<V> {
  const differ = (a: V, b: V) => (field: keyof V) => textOf(a[field]) !== textOf(b[field])
  const isNew = differ(before, next)
  const grouped = new Set(together.flatMap(({ typed, derived = [] }) => [...typed, ...derived]))
  const single = (Object.keys(next) as (keyof V)[]).filter((field) => !grouped.has(field))
  const groups = [...together, ...single.map((field): Together<V> => ({ typed: [field] }))]
  const fields = groups.flatMap(({ typed, derived = [] }) => {
    if (typed.some(differ(before, mine))) return []
    const changed = typed.filter(isNew)
    return [...changed, ...(changed.length ? derived : derived.filter(isNew))]
  })
  return Object.fromEntries(fields.map((field) => [field, next[field]])) as Partial<V>
}

/** Keeps the form of a record from undoing what others change of it meanwhile. */
export function useFollow<V extends object, R>(
  form: Pick<ReturnType<typeof useForm<V>>, 'current' | 'fill'>,
  record: R | null | undefined,
  read: (record: R) => V,
  together: readonly Together<V>[] = [],
) {
  const before = useRef<V>(undefined)
  const follow = useEffectEvent(() => {
    if (!record) return
    const next = read(record)
    const changes = before.current && theirs(before.current, next, form.current(), together)
    before.current = next
    if (changes && Object.keys(changes).length) form.fill(changes, true)
  })
  useEffect(() => follow(), [record])
}
