import { Field } from './Field'
import { PickBox } from './PickBox'

interface Props {
  label: string
  value?: string
  placeholder: string
  message?: string
  disabled?: boolean
  onPress(): void
}

/** A field whose value is chosen on another page. */
export const NonEditableField = ({ label, value, placeholder, message, disabled, onPress }: Props) => (
  <Field label={label} message={message}>
    <PickBox
      words={value || placeholder}
      isSet={!!value}
      icon="chevron-forward"
      isWrong={!!message}
      disabled={disabled}
      onPress={onPress}
      accessibilityLabel={`${label}, ${value || placeholder}`}
    />
  </Field>
)
