/*
 * Draws the strip of pinned courses, ten at a time, with new pins going to the end. Opening one
 * also hands `moves.goTo` to `openCourse`.
 */
import { useWords } from '@/core/user/me'
import { openCourse } from '@/navigation/cards/open'
import { useMoves } from '@/ui/navigation/useMoves'
import { PinnedStrip } from './PinnedStrip'
import { usePinnedCourses } from './usePinned'

export function PinnedCourses({ loads }: { loads: number }) {
  const moves = useMoves()
  const { courses } = useWords()
  return (
    <PinnedStrip
      list={usePinnedCourses({ size: 10, place: 'end', loads })}
      noun={courses}
      page="PinnedSinglePageCourse"
      open={(item) => openCourse(moves, item, moves.goTo)}
    />
  )
}
