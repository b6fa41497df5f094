/*
 * Puts an amount field and an optional picker side by side under one label and message. Those two
 * go to the surrounding Field, and the remaining props to the input.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { space } from '@/ui/design'
import { Field } from '@/ui/Field'
import { FormField } from '@/ui/FormField'

interface Props {
  label?: string
  placeholder: string
  value: string
  onChange(typed: string): void
  disabled?: boolean
  message?: string
  /** The picker beside the amount. */
  children?: ReactNode
}

export const AmountRow = ({ label, message, children, ...field }: Props) => (
  <Field label={label} message={message}>
    <View style={styles.row}>
      <View style={styles.amount}>
        <FormField keyboard="digits" {...field} />
      </View>
      {!!children && <View style={styles.picker}>{children}</View>}
    </View>
  </Field>
)

/**
 * With a picker the width is shared 3 to 2; without one the amount fills the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  amount: { flex: 3 },
  picker: { flex: 2 },
})
