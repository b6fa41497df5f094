import { StyleSheet, View } from 'react-native'
import { space } from '@/ui/design'
import { Field } from '@/ui/Field'
import { FormField } from '@/ui/FormField'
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
    <View style={styles.pair}>
      <View style={styles.half}>
        <FormField
          keyboard="decimal"
          placeholder={placeholder}
          max={3}
          returnKeyType="done"
          value={value.typed}
          onChange={(typed) => onChange({ ...value, typed })}
          disabled={disabled}
        />
      </View>
      <View style={styles.half}>
        <RNPicker
          title="Duration"
          value={value.unit}
          enabled={!disabled}
          onValueChange={(unit) => onChange({ ...value, unit })}
        >
          <RNPickerItem label="Minute" value={DurationUnit.MINUTE} />
          <RNPickerItem label="Hour" value={DurationUnit.HOUR} />
        </RNPicker>
      </View>
    </View>
  </Field>
)

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
})
