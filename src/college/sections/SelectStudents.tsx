/*
 * Lets the user choose students from a batch and returns the choice to the page that asked for it.
 * Nothing is saved here: the list pages or searches through the batch, and the chosen people
 * travel back as the answer before the page closes.
 */
import { useState } from 'react'
import { getAllFollowersOfBatchApi, searchBatchSubscribersApi } from '@/api/collegeClassrooms'
import type { PersonRecord } from '@/records/people'
import { usePagedList } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import { useAnswer } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PeoplePicker } from '@/ui/people/PeoplePicker'
import { useChosen } from '@/ui/people/useChosen'

/** Chooses among the students of a batch for the form of a section. */
export function CreateClassroomSelectStudents({ route }: ScreenProps<'CreateClassroomSelectStudents'>) {
  const moves = useMoves()
  // The students already chosen come in with the route and seed the selection, so reopening the
  // page continues the earlier choice.
  const { batchId, chosen, ask } = route.params
  const answer = useAnswer(ask)
  const [typed, setTyped] = useState('')
  const list = usePagedList<PersonRecord>({
    key: ['studentsForSection', batchId],
    search: typed,
    fresh: true,
    // Searching changes which people are listed, while the choice is held separately from the
    // list.
    load: (index, size) =>
      typed
        ? searchBatchSubscribersApi(batchId, typed, index, size)
        : getAllFollowersOfBatchApi(batchId, index, size),
    size: 30,
    settle: 300,
  })
  return (
    <PeoplePicker
      who="Students"
      typed={typed}
      onType={setTyped}
      list={list}
      choice={useChosen(chosen)}
      takeAll={list.all}
      empty="No Students"
      onContinue={(students) => {
        // The answer goes out before the page closes, so the waiting form receives the students
        // and does not take the closing for a missing answer.
        answer(students)
        moves.close()
      }}
    />
  )
}
