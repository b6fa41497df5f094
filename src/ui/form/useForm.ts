import { useEffect, useRef, useState } from 'react'
import { announce } from '@/platform/announce'
import { os } from '@/platform/os'
import { showFirstMessage } from '@/ui/firstMessage'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'

/** By path: "fee", or "feePackages.7.fee" for the row whose key is 7. An empty text clears a message. */
export type Messages = Readonly<Record<string, string>>

/** Checks run in order; the first that fails ends the save. Leave out what isn't drawn or can't be edited. */
export interface Check<V> {
  when?(values: V): boolean
  /** null when all is well. */
  test(values: V): Messages | null
}

/** Rows live by their key, never by their place. */
export interface Row {
  readonly key: number
}
type Rows<V> = { [K in keyof V]: V[K] extends readonly Row[] ? K & string : never }[keyof V]
type RowOf<V, K extends keyof V> = V[K] extends readonly (infer R)[] ? R : never

let keys = 0
export const newRow = <T extends object>(values: T): T & Row => ({ ...values, key: ++keys })

export function firstFailure<V>(values: V, checks: readonly Check<V>[]): Messages | undefined {
  for (const { when, test } of checks) {
    const messages = !when || when(values) ? test(values) : null
    if (messages) return messages
  }
  return undefined
}

const without = (messages: Messages, paths: readonly string[]): Messages =>
  Object.fromEntries(
    Object.entries(messages).filter(
      ([at]) => !paths.some((path) => at === path || at.startsWith(`${path}.`)),
    ),
  )

interface FormOptions<V> {
  /** Little is typed here, and nobody minds typing it again. */
  isLight?: boolean
  /** What is judged and sent of what stands in the fields, such as a text without the blanks around it. */
  read?(typed: V): V
}

/** Rows get new keys each time they are read, and prices in other currencies arrive by themselves. */
const isOwn = (name: string) => ['key', 'prices', 'discountPrices'].includes(name)
export const textOf = (value: unknown) =>
  JSON.stringify(value, (name, part) => (isOwn(name) ? undefined : part))

/** What `useForm` and `useRecordForm` have in common. */
export function useFields<V extends object>(
  start: V | (() => V),
  checks: readonly Check<V>[],
  { isLight = false, read = (typed) => typed }: FormOptions<V> = {},
) {
  const [values, draw] = useState(start)
  /** What the fields held before the user touched them. */
  const [untouched, setUntouched] = useState(values)
  const isChanged = (name: keyof V) =>
    values[name] !== untouched[name] &&
    textOf({ [name]: values[name] }) !== textOf({ [name]: untouched[name] })
  useUnsavedWork(!isLight && (Object.keys(values) as (keyof V)[]).some(isChanged))
  const [messages, say] = useState<Messages>({})
  // A press right after a key must see that key, so the newest values don't wait for the drawing.
  const now = useRef(values)
  const touched = useRef(new Set<string>())

  // A page that was left is sent as it stood: what its pieces say as they go isn't its user's.
  const isGone = useRef(false)
  useEffect(() => {
    isGone.current = false
    return () => void (isGone.current = true)
  }, [])
  const put = (patch: Partial<V>) => draw((now.current = { ...now.current, ...patch }))
  /** Changes fields and clears their messages, and those named in `also`. */
  const set = (patch: Partial<V>, ...also: string[]) => {
    if (isGone.current) return
    Object.keys(patch).forEach((field) => touched.current.add(field))
    put(patch)
    say((held) => without(held, [...Object.keys(patch), ...also]))
  }
  const edit = <K extends Rows<V>>(
    field: K,
    change: (rows: readonly RowOf<V, K>[]) => readonly RowOf<V, K>[],
    clears: string[] = [],
  ) => {
    if (isGone.current) return
    touched.current.add(field)
    put({ [field]: change(now.current[field] as readonly RowOf<V, K>[]) } as unknown as Partial<V>)
    say((held) => without(held, clears))
  }

  const [isFilled, setFilled] = useState(false)
  const lay = (found: Partial<V>, stored = found) => {
    put(found)
    const names = Object.keys(found) as (keyof V)[]
    setUntouched((held) => ({ ...held, ...Object.fromEntries(names.map((name) => [name, stored[name]])) }))
    say((held) => without(held, Object.keys(found)))
  }

  return {
    values,
    messages,
    set,
    isFilled,
    /** Puts a record, or what others have changed of it, into the fields; what differs from `stored` is unsaved. */
    fill(loaded: Partial<V>, stored?: Partial<V>) {
      lay(loaded, stored)
      setFilled(true)
    },
    current: () => now.current,
    /** Shows what is wrong with a field, such as the server's own words about it. */
    say(more: Messages) {
      say((held) => ({ ...held, ...more }))
      showFirstMessage()
    },
    /** What a `FormField` of a text needs: `<FormField label="Name" {...form.field('name')} />`. */
    field: <K extends keyof V & string>(name: K) => ({
      value: String(values[name] ?? ''),
      message: messages[name],
      onChange: (text: string) => set({ [name]: text } as unknown as Partial<V>),
    }),
    /** A choice that the page makes for the user, who may have made another one. */
    suggest: (choices: Partial<V>) =>
      lay(
        Object.fromEntries(
          Object.entries(choices).filter(([field]) => !touched.current.has(field)),
        ) as Partial<V>,
      ),
    /** What stands in the form now is kept elsewhere: leaving loses nothing. */
    kept: () => setUntouched(now.current),
    rows: <K extends Rows<V>>(field: K) => ({
      add: (row: RowOf<V, K>) => edit(field, (rows) => [...rows, row]),
      set: (key: number, patch: Partial<RowOf<V, K>>) =>
        edit(
          field,
          (rows) =>
            rows.map((row) =>
              (row as Row).key === key ? ({ ...(row as object), ...patch } as RowOf<V, K>) : row,
            ),
          [`${field}.${key}`],
        ),
      remove: (key: number) =>
        edit(field, (rows) => rows.filter((row) => (row as Row).key !== key), [`${field}.${key}`]),
    }),
    check(only: readonly Check<V>[] = checks): V | null {
      const typed = read(now.current)
      const failed = firstFailure(typed, only)
      say((held) => (failed ? { ...held, ...failed } : only === checks ? {} : held))
      // Only Android reads by itself what appears under a field.
      if (failed && os === 'ios') announce(Object.values(failed).find(Boolean) ?? '')
      if (failed) showFirstMessage()
      return failed ? null : typed
    },
  }
}

/** A form as the parts of its page know it: they neither check nor send it. */
export type FormParts<V extends object> = Omit<ReturnType<typeof useForm<V>>, 'check' | 'current'>

/**
 * The values of a form with the messages under its fields. `check()` gives the values when nothing is wrong with
 * them, and null after it has said what is. What changes a record begins with `useRecordForm`.
 */
export function useForm<V extends object>(
  start: V | (() => V),
  checks: readonly Check<V>[],
  options?: FormOptions<V>,
) {
  const { fill: _, isFilled: __, ...form } = useFields(start, checks, options)
  return form
}
