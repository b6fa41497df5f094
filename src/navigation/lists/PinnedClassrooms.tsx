import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { getLanguage } from '@/core/common/words'
import { openClassroom } from '@/navigation/cards/open'
import type { AppNavigation } from '@/ui/navigation/routes'
import { PinnedStrip } from './PinnedStrip'
import { usePinnedClassrooms } from './usePinned'

export function PinnedClassrooms({ loads }: { loads: number }) {
  const navigation = useNavigation<AppNavigation>()
  const [{ classroom }] = useState(getLanguage)
  return (
    <PinnedStrip
      list={usePinnedClassrooms({ size: 10, place: 'end', loads })}
      noun={`${classroom}s`}
      page="PinnedSinglePageClassroom"
      open={(item) => openClassroom(navigation, item)}
    />
  )
}
