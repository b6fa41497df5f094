/*
 * Draws a number field and a unit picker side by side as one controlled value. It keeps no state:
 * each change goes out as a whole new Duration, with the other half copied from `value`. Picking
 * another unit therefore converts nothing: "90" minutes becomes "90" hours. The number stays a
 * string, and judging it is left to the caller, who sends back `message`.
 */
import { Field } from '@/ui/Field'
import { FormField } from '@/ui/FormField'
import { Pair } from '@/ui/Pair'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { DurationUnit, type Duration } from './duration'

interface Props {
  label: string
  placeholder: string
  value: Duration
  onChange(value: Duration): void
  message?: string
  disabled?: boolean
}

/** A duration as a number of minutes or hours. */
export const DurationFields = ({ label, placeholder, value, onChange, message, disabled }: Props) => (
  <Field label={label} message={message}>
    <Pair>
      <FormField
        keyboard="decimal"
        placeholder={placeholder}
        max={3}
        returnKeyType="done"
        value={value.typed}
        onChange={(typed) => onChange({ ...value, typed })}
        disabled={disabled}
      />
      <RNPicker
        title="Duration"
        value={value.unit}
        enabled={!disabled}
        onValueChange={(unit) => onChange({ ...value, unit })}
      >
        <RNPickerItem label="Minute" value={DurationUnit.MINUTE} />
        <RNPickerItem label="Hour" value={DurationUnit.HOUR} />
      </RNPicker>
    </Pair>
  </Field>
)
