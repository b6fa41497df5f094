export interface DatePickerProps {
  mode: 'date' | 'time'
  value: Date
  earliest?: Date
  latest?: Date
  /** Each change, or the one choice of a picker that is a dialog of its own. */
  onChange(date: Date): void
  /** A dialog of its own was closed without a choice. */
  onDismiss(): void
}
