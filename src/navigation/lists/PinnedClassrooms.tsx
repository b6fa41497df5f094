import { useState } from 'react'
import { getLanguage } from '@/core/common/words'
import { openClassroom } from '@/navigation/cards/open'
import { useMoves } from '@/ui/navigation/useMoves'
import { PinnedStrip } from './PinnedStrip'
import { usePinnedClassrooms } from './usePinned'

export function PinnedClassrooms({ loads }: { loads: number }) {
  const moves = useMoves()
  const [{ classroom }] = useState(getLanguage)
  return (
    <PinnedStrip
      list={usePinnedClassrooms({ size: 10, place: 'end', loads })}
      noun={`${classroom}s`}
      page="PinnedSinglePageClassroom"
      open={(item) => openClassroom(moves, item)}
    />
  )
}
