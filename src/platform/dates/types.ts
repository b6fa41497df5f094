export interface DatePickerProps {
  mode: 'date' | 'time'
  value: Date
  earliest?: Date
  latest?: Date
  /**
   * Each change, or the one choice of a picker that is a dialog of its own. Without a date, what was typed can't be
   * taken, and `problem` says why.
   */
  onChange(date: Date | undefined, problem?: string): void
  /** A dialog of its own was closed without a choice. */
  onDismiss(): void
}
