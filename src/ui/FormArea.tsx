import { useState, type ReactNode } from 'react'
import { FormContext, SendingContext } from './typing'

/** What is around the fields of a page: nothing of it changes while its main button is busy, wherever that stands. */
export function FormArea({ children }: { children: ReactNode }) {
  const [sending, setSending] = useState(0)
  const [hasFields, setHasFields] = useState(false)
  const [form] = useState(() => {
    let fields = 0
    return {
      field() {
        fields++
        return () => void fields--
      },
      send() {
        setHasFields(fields > 0)
        setSending((now) => now + 1)
        return () => setSending((now) => now - 1)
      },
    }
  })
  return (
    <FormContext value={form}>
      <SendingContext value={sending > 0 && (hasFields || 'choices')}>{children}</SendingContext>
    </FormContext>
  )
}
