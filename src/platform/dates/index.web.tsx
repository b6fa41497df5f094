/*
 * Draws the browser's input for a date or a time and translates between its text and a Date. The
 * value goes in once, as the default, so a later drawing doesn't overwrite what is being typed;
 * each valid change comes back through `read`.
 */
import { format } from 'date-fns/format'
import { createElement, type CSSProperties } from 'react'
import type { DatePickerProps } from './types'

export const isDialog = false

const forms = { date: 'yyyy-MM-dd', time: 'HH:mm' }
/** A year that is half typed is none, and one of five digits neither. */
const bounds = { date: { min: '1900-01-01', max: '9999-12-31' }, time: {} }

const style: CSSProperties = {
  boxSizing: 'border-box',
  width: '100%',
  height: 50,
  padding: '0 12px',
  border: '1px solid #c9d1d6',
  outline: 'none',
  borderRadius: 10,
  background: '#fff',
  color: '#1a2329',
  font: '17px system-ui, sans-serif',
}

/** The browser's own field, which brings its calendar or clock. */
export function DatePicker({ mode, value, earliest, latest, onChange }: DatePickerProps) {
  const text = (date: Date) => format(date, forms[mode])
  // Starts from a copy of `value`, so the half that isn't asked for stays: with 5 March 14:30,
  // "2026-03-09" gives 9 March 14:30. Months count from 0, hence `b - 1`.
  const read = (typed: string) => {
    const [a = 0, b = 0, c = 0] = typed.split(/[-:]/).map(Number)
    const date = new Date(value)
    if (mode === 'date') date.setFullYear(a, b - 1, c)
    else date.setHours(a, b, 0, 0)
    return date
  }
  return createElement('input', {
    type: mode,
    defaultValue: text(value),
    ...bounds[mode],
    ...(earliest && { min: text(earliest) }),
    ...(latest && { max: text(latest) }),
    required: true,
    autoFocus: true,
    style,
    'aria-label': mode === 'date' ? 'Date' : 'Time',
    onChange: ({ target }: { target: HTMLInputElement }) => {
      if (target.validity.valid) onChange(read(target.value))
      else onChange(undefined, target.validationMessage)
    },
  })
}
