import { useEffect, useEffectEvent, useRef } from 'react'
import { keyOf, readData } from '@/core/kept/cache'
import { inTime } from '@/core/services/covered'
import { unsent } from '@/core/services/failure'
import { sessionNumber } from '@/core/user/session'
import { pricesSettled } from '@/ui/money/conversions'
import { useLoad, type Load, type LoadOptions } from '@/ui/data/useLoad'
import { textOf, useFields, type Check } from './useForm'

/** Fields that belong together, such as an amount and its currency, and what the form works out from them by itself. */
export interface Together<V> {
  typed: readonly (keyof V)[]
  derived?: readonly (keyof V)[]
}

/** Of what is stored, prices in other currencies are somebody's work, too. */
const storedText = (value: unknown) =>
  JSON.stringify(value, (name, part) => (name === 'key' ? undefined : part))

/** What others have changed of a record since it was read, but for what the user has typed, and what belongs to that. */
export function theirs<V extends object>(
  before: V,
  next: V,
  mine: V,
  together: readonly Together<V>[] = [],
): Partial<V> {
  const differ = (a: V, b: V) => (field: keyof V) => textOf(a[field]) !== textOf(b[field])
  const isNew = (field: keyof V) => storedText(before[field]) !== storedText(next[field])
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

interface Options<R, V> extends Pick<LoadOptions, 'final'> {
  /** What stands in the fields; without a record those of a new one. */
  read(record?: R): V
  checks: readonly Check<V>[]
  together?: readonly Together<V>[]
  /** What it takes over besides of fields that the user has changed, where they hold more than one thing. */
  merge?(before: V, next: V, mine: V): Partial<V>
  /** It isn't sent before its amounts are known in other currencies. */
  isPriced?: boolean
  /** It is sent under the app's spinner: after its 15 seconds the user has been told that it failed. */
  isCovered?: boolean
}

/**
 * The form of a record that may be there already. It begins with what its own load answers, since what another page
 * holds may be old, and takes over what others change meanwhile in fields that the user has left alone. The page is
 * drawn by `<Screen until={form.until}>`. For something new the key is null. Only `save` tells what is to be sent.
 */
export function useRecordForm<R extends object, V extends object>(
  key: readonly unknown[] | null,
  load: () => Promise<R | null>,
  { read, checks, together, merge, isPriced, isCovered, final }: Options<R, V>,
) {
  const { fill, isFilled, check, current, ...form } = useFields(() => read(), checks)
  const isReady = !key || isFilled
  const loaded = useLoad(key ?? [], load as () => Promise<R>, { when: !!key, fresh: !isReady, final })
  const before = useRef<V>(undefined)
  const record = (isReady || loaded.current ? loaded.data : undefined) ?? undefined

  function follow(newest: R) {
    const next = read(newest)
    const held = before.current
    const changes = held
      ? { ...theirs(held, next, current(), together), ...merge?.(held, next, current()) }
      : next
    before.current = next
    if (Object.keys(changes).length) fill(changes, next)
  }
  const followNewest = useEffectEvent(() => record && follow(record))
  useEffect(() => void followNewest(), [record])

  return {
    ...form,
    /** As it now stands. */
    record,
    /** Why the page can't be drawn yet; what is held from before doesn't count. */
    until: isReady ? undefined : ({ ...loaded, data: loaded.data === null ? null : undefined } as Load<R>),
    /** Applies what an event tells of it. */
    change: loaded.change,
    /** Whether nothing is wrong with it, after saying what is. */
    check: (only?: readonly Check<V>[]) => !!check(only),
    /**
     * Sends it for `useAction` or `useUpload` when nothing is wrong with it. A record is read once more before that:
     * not everything that others change is told, and a line may be dead without anybody knowing.
     */
    async save<T>(send: (values: V) => Promise<T>): Promise<T> {
      const session = sessionNumber
      if (!check()) throw unsent
      const reading = key && readData(keyOf(...key), load)
      const newest = await (reading && isCovered ? inTime(reading) : reading)
      if (newest && session === sessionNumber) follow(newest)
      if (isPriced) await pricesSettled()
      const values = session === sessionNumber && check()
      if (!values) throw unsent
      return send(values)
    },
  }
}
