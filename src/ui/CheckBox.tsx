import { colors } from './design'
import { Icon } from './Icon'

/** Shows whether something is ticked; the row around it takes the press. */
export const CheckBox = ({ checked, disabled }: { checked: boolean; disabled?: boolean }) => (
  <Icon
    name={checked ? 'checkbox' : 'square-outline'}
    size={24}
    color={disabled ? colors.edge : checked ? colors.accent : colors.faint}
  />
)
