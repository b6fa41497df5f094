import { createContext, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, text } from './design'
import { useMessageRef } from './firstMessage'

interface Props {
  label?: string
  isOptional?: boolean
  /** What is wrong with the value, in red under the field. */
  message?: string
  /** What helps before anything is wrong. */
  hint?: string
  children: ReactNode
}

/** What is wrong with the value, for pickers: it is read with them. */
export const FieldMessage = createContext<string | undefined>(undefined)

/** A field of a form with its label and its message: for pickers, dates and whatever else `FormField` isn't. */
export function Field({ label, isOptional, message, hint, children }: Props) {
  const below = message || hint
  const isNeeded = label?.endsWith(' *')
  const note = useMessageRef(!!message)
  return (
    <View style={styles.field}>
      {label ? (
        <Text style={styles.label}>
          {isNeeded ? label.slice(0, -2) : label}
          {isNeeded && <Text style={styles.message}> *</Text>}
          {isOptional && <Text style={styles.optional}> (Optional)</Text>}
        </Text>
      ) : null}
      <FieldMessage value={message}>{children}</FieldMessage>
      {below ? (
        <Text
          ref={note}
          style={[styles.note, !!message && styles.message]}
          accessibilityRole={message ? 'alert' : undefined}
          accessibilityLiveRegion="polite"
        >
          {below}
        </Text>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: colors.soft },
  note: { ...text.small, fontSize: 13, lineHeight: 18 },
  message: { color: colors.danger },
  optional: { ...text.note, fontStyle: 'italic' },
})
