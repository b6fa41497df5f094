import { colors } from './design'
import { Icon } from './Icon'

interface Props {
  checked: boolean
  disabled?: boolean
  /** One of several that exclude each other. */
  radio?: boolean
}

/** Shows whether something is ticked; the row around it takes the press. */
export function CheckBox({ checked, disabled, radio }: Props) {
  const [on, off] = radio
    ? (['radio-button-on', 'radio-button-off'] as const)
    : (['checkbox', 'square-outline'] as const)
  return (
    <Icon
      name={checked ? on : off}
      size={24}
      color={disabled ? colors.edge : checked ? colors.accent : colors.faint}
    />
  )
}
