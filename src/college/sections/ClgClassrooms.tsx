/*
 * Lists the sections of one batch page by page, with a search box and a way to create another.
 * Typing switches the list to the search request, and sections that are created, changed or
 * removed on other pages reach it through the shared observable.
 */
import { useState } from 'react'
import { getClgClassroomsInBatchApi, searchClgClassroomsUnderBatchApi } from '@/api/collegeClassrooms'
import { apiLoaderObservables as sections } from '@/core/hubs/collegeClassroomObservables'
import { sameId } from '@/core/common/ids'
import { useWords } from '@/core/user/me'
import type { ClgClassroomRecord } from '@/records/college'
import type { Id } from '@/records/common'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import { TileList } from './TileList'

/** The sections of a batch, a tab of its page for the staff. */
export function ClgClassrooms({ batchId }: { batchId: Id }) {
  const moves = useMoves()
  const { clg_classroom, clg_classrooms_small } = useWords()
  const [typed, setTyped] = useState('')
  const list = usePagedList<ClgClassroomRecord>({
    key: ['sections', batchId],
    search: typed,
    kind: 'clgClassroom',
    // The search text picks the request: an empty box pages through the whole batch, anything else
    // searches within it. Both take the same index and size.
    load: (index, size) =>
      typed
        ? searchClgClassroomsUnderBatchApi(batchId, typed, index, size)
        : getClgClassroomsInBatchApi(batchId, index, size),
    size: pageSize(10, 30),
    settle: 100,
  })
  useMerge(list, sections.getClgClassroomObservable, {
    // The observable is shared by all batches. Without this comparison a section created in
    // another batch would be taken into this list.
    mine: ({ batchID }) => sameId(batchID, batchId),
    record: ({ classroom }) => classroom,
  })
  return (
    <TileList
      verb="Create"
      noun={clg_classroom}
      onAdd={() => moves.goTo('CreateClgClassroom', { batchId })}
      typed={typed}
      onType={setTyped}
      list={list}
      onOpen={(clgClassroom) => moves.goTo('ClgClassroom', { clgClassroom, batchId })}
      empty={`No ${clg_classrooms_small}`}
    />
  )
}
