import { useEffect, useRef, useState } from 'react'
import { asFailure, somethingWrong } from '@/core/services/failure'
import { showFailure } from '@/core/common/toast'
import type { ApiErrorRecord, Id, PagedListRecord } from '@/records/common'
import { usePagedList, type PagedOptions } from '@/ui/data/usePagedList'

/** How a register is searched. */
export type RegisterSearchType = 'date' | 'name' | 'register_number'

/** Two days as "yyyy-MM-dd"; empty while none is chosen. */
export interface Days {
  start: string
  end: string
}
export const noDays: Days = { start: '', end: '' }

/** A range whose new start lies behind its end needs another end. */
export const inOrder = (days: Days, otherwise = ''): Days =>
  days.end && days.start > days.end ? { ...days, end: otherwise } : days

/** What the list shows at present: what stands in the fields counts only once it is searched for. */
interface Shown {
  by?: RegisterSearchType
  text?: string
  days?: Days
}

interface Options<T> extends Pick<PagedOptions<T>, 'size' | 'id' | 'onRefresh'> {
  who: 'student' | 'tutor'
  first: RegisterSearchType
  organization?: Id
  all(index: number, size: number, start?: string, end?: string): Promise<PagedListRecord<T>>
  byName(index: number, size: number, text: string): Promise<PagedListRecord<T>>
  byNumber(text: string): Promise<T>
}

const unknownNumber = new Set<string | undefined>(['Bad Request', 'Invalid Register Number'])

/** A register of people: as a whole, or as a search has narrowed it. */
export function useRegister<T>({ who, first, all, byName, byNumber, organization, ...rules }: Options<T>) {
  const [kind, setKind] = useState(first)
  const [typed, setTyped] = useState('')
  const [days, setDays] = useState(noDays)
  const [message, setMessage] = useState('')
  const [shown, setShown] = useState<Shown & { count: number }>({ count: 0 })
  const [isFinding, setIsFinding] = useState(false)
  /** A number that is looked for counts for nothing once something else is asked for, or the page has gone. */
  const turns = useRef(0)
  useEffect(() => () => void turns.current++, [])
  function show(next: Shown) {
    turns.current++
    setIsFinding(false)
    // The same search may be made twice, so each has its own number.
    setShown(({ count }) => ({ ...next, count: count + 1 }))
  }

  const newest = useRef(shown)
  useEffect(() => {
    newest.current = shown
  })

  /** A search that fails is not made again by itself: without a status it is left to the user. */
  function fail(error: unknown): ApiErrorRecord {
    const { message: said } = asFailure(error)
    // Unless another search has taken its place.
    if (newest.current === shown) showFailure(somethingWrong)
    return { message: said }
  }
  /** The list stays as it is until somebody has the number. */
  const found = useRef<T>(undefined)
  async function findNumber(text: string) {
    const turn = ++turns.current
    setIsFinding(true)
    try {
      const person = await byNumber(text)
      if (turn !== turns.current) return
      found.current = person
      show({ by: 'register_number', text })
    } catch (error) {
      if (turn !== turns.current) return
      setIsFinding(false)
      if (unknownNumber.has(asFailure(error).message))
        setMessage(`No ${who} found with register number '${text}'`)
      else showFailure(somethingWrong)
    }
  }
  async function load(index: number, size: number): Promise<PagedListRecord<T> | T[]> {
    const { by, text = '' } = shown
    if (by !== 'name' && by !== 'register_number') return all(index, size, shown.days?.start, shown.days?.end)
    const person = found.current
    found.current = undefined
    if (person) return [person]
    try {
      return by === 'name' ? await byName(index, size, text) : [await byNumber(text)]
    } catch (error) {
      throw fail(error)
    }
  }
  const list = usePagedList<T>({ ...rules, key: [`${who}Register`, organization, shown], load })

  function search() {
    setMessage('')
    if (kind === 'date') {
      if (days.start && days.end) show({ by: kind, days })
      else setMessage('Select start date and end date')
    } else if (typed && kind === 'register_number') void findNumber(typed)
    else if (typed) show({ by: kind, text: typed })
    else setMessage(kind === 'name' ? 'Enter a valid name' : 'Enter a valid register number')
  }
  const reset = () => {
    setMessage('')
    setDays(noDays)
    show({})
  }
  const isAsked = !!typed || (kind === 'date' && !!days.start && !!days.end)
  return {
    who,
    kind,
    typed,
    days,
    message,
    // A search that fails may be tried again for a while: that mustn't keep anybody from another one.
    searching: isFinding || (!!shown.by && list.refreshing && !list.failed),
    /** The days between which the list lies. */
    applied: shown.by === 'date' ? shown.days : undefined,
    // A pull loads what stands in the fields.
    list: { ...list, refresh: () => (isAsked ? search() : list.refresh()) },
    search,
    reset,
    type(text: string) {
      setTyped(text)
      setMessage('')
      if (!text && (shown.by || isFinding)) show({})
    },
    choose(next: RegisterSearchType) {
      if (next === kind) return
      setKind(next)
      setTyped('')
      reset()
    },
    setDays(next: Partial<Days>) {
      setDays(inOrder({ ...days, ...next }))
      setMessage('')
    },
  }
}
export type Register = ReturnType<typeof useRegister>
