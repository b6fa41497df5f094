import FontAwesome5 from '@expo/vector-icons/FontAwesome5'
import { assessmentFunctions } from '@/core/common/assessmentFunctions'

/** The icon for a file's type, in the colour that goes with it. */
export function FileIcon({ type, size }: { type: string | undefined; size: number }) {
  const { name, color } = assessmentFunctions.getIconData(type)
  return <FontAwesome5 name={name} solid size={size} color={color} allowFontScaling={false} aria-hidden />
}
