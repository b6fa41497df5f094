import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import { SolidIcon } from '@/ui/SolidIcon'

/** The icon for a file's type, in the colour that goes with it. */
export function FileIcon({ type, size }: { type: string | undefined; size: number }) {
  const { name, color } = assessmentFunctions.getIconData(type)
  return <SolidIcon name={name} size={size} color={color} />
}
