import DateTimePicker from '@react-native-community/datetimepicker'
import { useLayoutEffect, useRef, useState } from 'react'
import { os } from '@/platform/os'
import type { DatePickerProps } from './types'

/** On Android the picker opens as a dialog; elsewhere it needs a place to stand in. */
export const isDialog = os === 'android'

export function DatePicker({ mode, value, earliest, latest, onChange, onDismiss }: DatePickerProps) {
  const newest = useRef({ onChange, onDismiss })
  useLayoutEffect(() => {
    newest.current = { onChange, onDismiss }
  })
  // An open dialog forgets what is being chosen in it when it gets another value or other functions.
  const [first] = useState(value)
  const [tell] = useState(() => ({
    change: (_event: unknown, date: Date) => newest.current.onChange(date),
    dismiss: () => newest.current.onDismiss(),
  }))
  return (
    <DateTimePicker
      mode={mode}
      value={isDialog ? first : value}
      minimumDate={earliest}
      maximumDate={latest}
      display={isDialog ? 'default' : mode === 'date' ? 'inline' : 'spinner'}
      themeVariant="light"
      onValueChange={tell.change}
      onDismiss={tell.dismiss}
    />
  )
}
