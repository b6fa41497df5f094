import { colors } from '@/ui/design'
import { SolidIcon } from '@/ui/SolidIcon'

/** Marks a day on which the user is away. */
export const LeaveIcon = ({ size }: { size: number }) => (
  <SolidIcon name="user-slash" size={size} color={colors.danger} />
)
