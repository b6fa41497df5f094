import { getLanguage } from '@/core/common/words'
import { Tick } from '@/ui/Tick'

/** A lesson that shows how the others are. */
export const FreeTick = ({ checked, onPress }: { checked: boolean; onPress(): void }) => (
  <Tick
    label={`Allow to watch before purchasing the ${getLanguage().course_small} or module.`}
    checked={checked}
    onPress={onPress}
  />
)
