import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { getLanguage } from '@/core/common/words'
import { openCourse } from '@/navigation/cards/open'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { PinnedStrip } from './PinnedStrip'
import { usePinnedCourses } from './usePinned'

export function PinnedCourses({ loads }: { loads: number }) {
  const navigation = useNavigation<AppNavigation>()
  const [{ courses }] = useState(getLanguage)
  return (
    <PinnedStrip
      list={usePinnedCourses({ size: 10, place: 'end', loads })}
      noun={courses}
      page="PinnedSinglePageCourse"
      open={(item) => openCourse(navigation, item, goTo)}
    />
  )
}
