import { useRef, useState } from 'react'
import { announce } from '@/platform/announce'
import { os } from '@/platform/os'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'

/** By path: "fee", or "feePackages.7.fee" for the row whose key is 7. An empty text clears a message. */
export type Messages = Readonly<Record<string, string>>

/** Checks run in order; the first that fails ends the save. Leave out what isn't drawn or can't be edited. */
export interface Check<V> {
  when?(values: V): boolean
  /** null when all is well. */
  test(values: V): Messages | null
  /** The section to scroll to. */
  to?: string
}

/** Rows live by their key, never by their place. */
export interface Row {
  readonly key: number
}
type Rows<V> = { [K in keyof V]: V[K] extends readonly Row[] ? K & string : never }[keyof V]
type RowOf<V, K extends keyof V> = V[K] extends readonly (infer R)[] ? R : never

let keys = 0
export const newRow = <T extends object>(values: T): T & Row => ({ ...values, key: ++keys })

export function firstFailure<V>(values: V, checks: readonly Check<V>[]) {
  for (const { when, test, to } of checks) {
    const messages = !when || when(values) ? test(values) : null
    if (messages) return { messages, to }
  }
  return null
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

/**
 * The values of a form with the messages under its fields. `check()` gives the values when nothing is wrong with
 * them, and null after it has said what is.
 */
export function useForm<V extends object>(
  start: V | (() => V),
  checks: readonly Check<V>[],
  scrollTo?: (anchor: string) => void,
  { isLight = false, read = (typed) => typed }: FormOptions<V> = {},
) {
  const [values, draw] = useState(start)
  /** What the fields held before the user touched them. */
  const [untouched, setUntouched] = useState(values)
  useUnsavedWork(
    !isLight && (Object.keys(values) as (keyof V)[]).some((name) => values[name] !== untouched[name]),
  )
  const [messages, say] = useState<Messages>({})
  // A press right after a key must see that key, so the newest values don't wait for the drawing.
  const now = useRef(values)
  const touched = useRef(new Set<string>())

  const put = (patch: Partial<V>) => draw((now.current = { ...now.current, ...patch }))
  /** Changes fields and clears their messages, and those named in `also`. */
  const set = (patch: Partial<V>, ...also: string[]) => {
    Object.keys(patch).forEach((field) => touched.current.add(field))
    put(patch)
    say((held) => without(held, [...Object.keys(patch), ...also]))
  }
  const edit = <K extends Rows<V>>(
    field: K,
    change: (rows: readonly RowOf<V, K>[]) => readonly RowOf<V, K>[],
    clears: string[] = [],
  ) => {
    touched.current.add(field)
    put({ [field]: change(now.current[field] as readonly RowOf<V, K>[]) } as unknown as Partial<V>)
    say((held) => without(held, clears))
  }

  return {
    values,
    messages,
    set,
    current: () => now.current,
    /** Shows what the server said about a field. */
    say: (more: Messages) => say((held) => ({ ...held, ...more })),
    /** What a `FormField` of a text needs: `<FormField label="Name" {...form.field('name')} />`. */
    field: <K extends keyof V & string>(name: K) => ({
      value: String(values[name] ?? ''),
      message: messages[name],
      onChange: (text: string) => set({ [name]: text } as unknown as Partial<V>),
    }),
    /** A record that arrives later fills what the user hasn't touched, or all that it names. */
    fill(loaded: Partial<V>, all = false) {
      const fresh = Object.fromEntries(
        Object.entries(loaded).filter(([field]) => all || !touched.current.has(field)),
      ) as Partial<V>
      put(fresh)
      setUntouched((held) => ({ ...held, ...fresh }))
      say((held) => without(held, Object.keys(fresh)))
    },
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
      say((held) => (failed ? { ...held, ...failed.messages } : only === checks ? {} : held))
      // Only Android reads by itself what appears under a field.
      if (failed && os === 'ios') announce(Object.values(failed.messages).find(Boolean) ?? '')
      if (failed?.to) scrollTo?.(failed.to)
      return failed ? null : typed
    },
  }
}
