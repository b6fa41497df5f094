import { useState } from 'react'
import { DatePicker, isDialog } from '@/platform/dates'
import { Button } from '@/ui/Button'
import { Problem } from '@/ui/Problem'
import { Sheet } from '@/ui/Sheet'

interface Props {
  visible: boolean
  mode: 'date' | 'time'
  value: Date
  title?: string
  earliest?: Date
  latest?: Date
  /** Without a date the user has left it as it was. */
  onClose(picked?: Date): void
}

/** The device's picker for a day or a time of day. */
export function DateTimeSheet({ visible, mode, title, onClose, ...picker }: Props) {
  if (isDialog) {
    if (!visible) return null
    return (
      <DatePicker mode={mode} {...picker} onChange={(date) => onClose(date)} onDismiss={() => onClose()} />
    )
  }
  return (
    <Sheet
      visible={visible}
      title={title ?? (mode === 'date' ? 'Select date' : 'Select time')}
      onClose={() => onClose()}
    >
      <Choice mode={mode} {...picker} onClose={onClose} />
    </Sheet>
  )
}

function Choice({ onClose, value, ...picker }: Omit<Props, 'visible' | 'title'>) {
  const [picked, setPicked] = useState<{ date?: Date; problem?: string }>({ date: value })
  const [message, say] = useState<string>()
  const { date, problem } = picked
  return (
    <>
      <DatePicker
        {...picker}
        value={date ?? value}
        onChange={(chosen, why) => {
          setPicked({ date: chosen, problem: why })
          say(undefined)
        }}
        onDismiss={() => onClose()}
      />
      <Problem>{message}</Problem>
      <Button title="Done" onPress={() => (date ? onClose(date) : say(problem))} />
    </>
  )
}
