import DateTimePicker from '@react-native-community/datetimepicker'
import { os } from '@/platform/os'
import type { DatePickerProps } from './types'

/** On Android the picker opens as a dialog; elsewhere it needs a place to stand in. */
export const isDialog = os === 'android'

export const DatePicker = ({ mode, value, earliest, latest, onChange, onDismiss }: DatePickerProps) => (
  <DateTimePicker
    mode={mode}
    value={value}
    minimumDate={earliest}
    maximumDate={latest}
    display={isDialog ? 'default' : mode === 'date' ? 'inline' : 'spinner'}
    themeVariant="light"
    onValueChange={(_event, date) => onChange(date)}
    onDismiss={onDismiss}
  />
)
