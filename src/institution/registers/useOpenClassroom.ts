/*
 * Turns any number of quick taps into one running action that opens one classroom. The first tap
 * starts the action with a promise that stays open. Later taps reach into it through `ask`, change
 * the wanted id and read again, and the promise settles with the answer for the latest id.
 */
import { useRef, useState } from 'react'
import { getClassroomByIDApi } from '@/api/classrooms'
import { readRecord } from '@/core/kept/cache'
import { pageOf } from '@/core/user/access'
import { somethingWrong } from '@/core/services/failure'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import { useAction } from '@/ui/data/useAction'
import { useMoves } from '@/ui/navigation/useMoves'

/** Opens a classroom of which only the id is known: its page, or what it is about for those outside. The last tap wins. */
export function useOpenClassroom(): { open(id: Id): void; opening: Id | undefined } {
  const moves = useMoves()
  const [id, setId] = useState<Id>()
  // Filled when the action starts, so that `open` can redirect a promise that is already pending.
  const ask = useRef<(next: Id) => void>(undefined)
  const fetching = useAction(
    (first: Id) =>
      new Promise<ClassroomRecord>((resolve, reject) => {
        // Tap 5, then 8: `wanted` is 8, so both an answer and a failure for 5 are dropped.
        let wanted = first
        ask.current = (next) => {
          wanted = next
          readRecord('classroom', next, getClassroomByIDApi).then(
            (classroom) => wanted === next && resolve(classroom),
            (error) => wanted === next && reject(error),
          )
        }
        ask.current(first)
      }),
    {
      failed: somethingWrong,
      opens: (classroom) => moves.push(pageOf(classroom), { classroom: classroom.id }),
    },
  )
  return {
    open(next) {
      setId(next)
      // A second tap on the classroom already being fetched changes nothing.
      if (!fetching.busy) fetching.start(next)
      else if (next !== id) ask.current?.(next)
    },
    opening: fetching.busy ? id : undefined,
  }
}
