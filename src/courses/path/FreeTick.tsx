import { useWords } from '@/core/user/me'
import { Tick } from '@/ui/Tick'

/** A lesson that shows how the others are. */
export const FreeTick = ({ checked, onPress }: { checked: boolean; onPress(): void }) => {
  const words = useWords()
  return (
    <Tick
      label={`Allow to watch before purchasing the ${words.course_small} or module.`}
      checked={checked}
      onPress={onPress}
    />
  )
}
