/*
 * Draws the strip of pinned classrooms, loaded ten at a time. A `loads` above 1 changes the key in
 * `usePinnedClassrooms`, so the pins load anew with the list below.
 */
import { useWords } from '@/core/user/me'
import { openClassroom } from '@/navigation/cards/open'
import { useMoves } from '@/ui/navigation/useMoves'
import { PinnedStrip } from './PinnedStrip'
import { usePinnedClassrooms } from './usePinned'

export function PinnedClassrooms({ loads }: { loads: number }) {
  const moves = useMoves()
  const { classroom } = useWords()
  return (
    <PinnedStrip
      list={usePinnedClassrooms({ size: 10, place: 'end', loads })}
      noun={`${classroom}s`}
      page="PinnedSinglePageClassroom"
      open={(item) => openClassroom(moves, item)}
    />
  )
}
