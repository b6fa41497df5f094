import { format } from 'date-fns/format'
import { isValid } from 'date-fns/isValid'
import { parse } from 'date-fns/parse'
import { use, useState } from 'react'
import { clockText, dayText } from '@/core/common/times'
import { Field, FieldMessage } from '@/ui/Field'
import { PickBox } from '@/ui/PickBox'
import { DateTimeSheet } from './DateTimeSheet'

const kinds = {
  date: {
    form: 'yyyy-MM-dd',
    shown: 'dd MMM yyyy',
    write: dayText,
    icon: 'calendar-outline',
    ask: 'Select date',
  },
  time: { form: 'HH:mm', shown: 'hh:mm a', write: clockText, icon: 'time-outline', ask: 'Select time' },
} as const

interface Props {
  mode?: keyof typeof kinds
  label?: string
  /** A day as "2024-03-01" or a time of day as "14:30": as they are sent. Empty while none is chosen. */
  value: string
  onChange(value: string): void
  message?: string
  hint?: string
  placeholder?: string
  /** How the value reads, when not as usual. */
  pattern?: string
  earliest?: Date
  latest?: Date
  /** Where the picker opens while nothing is chosen; now, unless it is given. */
  start?: Date
  disabled?: boolean
}

/** A day or a time of day in a form. */
export function DateField({
  mode = 'date',
  value,
  onChange,
  placeholder,
  pattern,
  disabled,
  earliest,
  latest,
  start,
  ...field
}: Props) {
  const [open, setOpen] = useState(false)
  /** It may be said below several fields together. */
  const isWrong = [use(FieldMessage), field.message].some(Boolean)
  const { form, shown, write, icon, ask } = kinds[mode]
  const [today] = useState(() => new Date())
  const read = parse(value, form, today)
  const date = isValid(read) ? read : undefined
  const words = date ? format(date, pattern ?? shown) : (placeholder ?? ask)
  return (
    <Field {...field}>
      <PickBox
        words={words}
        isSet={!!date}
        icon={icon}
        isWrong={isWrong && !disabled}
        disabled={disabled}
        onPress={() => setOpen(true)}
        accessibilityLabel={[field.label, words].filter(Boolean).join(', ')}
      />
      <DateTimeSheet
        visible={open}
        mode={mode}
        title={field.label}
        value={date ?? nearest(start ?? today, earliest, latest)}
        earliest={earliest}
        latest={latest}
        onClose={(picked) => {
          setOpen(false)
          if (picked) onChange(write(picked))
        }}
      />
    </Field>
  )
}

const nearest = (date: Date, earliest?: Date, latest?: Date) =>
  earliest && date < earliest ? earliest : latest && date > latest ? latest : date
