import FontAwesome5 from '@expo/vector-icons/FontAwesome5'
import { colors } from '@/ui/design'

/** Marks a day on which the user is away. */
export const LeaveIcon = ({ size }: { size: number }) => (
  <FontAwesome5 name="user-slash" size={size} color={colors.danger} allowFontScaling={false} aria-hidden />
)
