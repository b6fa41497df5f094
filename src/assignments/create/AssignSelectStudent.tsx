/*
 * Lets the reader pick students of one classroom and hands the picked list back to the page that
 * asked, found by the `ask` key of the route. The typed name is part of the list's settings, so
 * typing switches between searching and listing the classroom. Confirming answers first and closes
 * the page after that.
 */
import { useState } from 'react'
import { getAllFollowersOfClassroomApi, searchSubscribersApi } from '@/api/classroomMembers'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { usePagedList } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import { useAnswer } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PeoplePicker } from '@/ui/people/PeoplePicker'
import { useChosen } from '@/ui/people/useChosen'

/** Chooses among the students of a classroom for the form that asked. */
export function AssignSelectStudent({ route }: ScreenProps<'AssignSelectStudent'>) {
  const moves = useMoves()
  const { classroomID, ask } = route.params
  const answer = useAnswer(ask)
  const [searchName, setSearchName] = useState('')
  const list = usePagedList<ClassroomSubscriberRecord>({
    key: ['assignable', classroomID],
    search: searchName,
    fresh: true,
    // Without a typed name the call takes the classroom alone, so index and size matter just for a
    // search.
    load: (index, size) =>
      searchName
        ? searchSubscribersApi(classroomID, searchName, index, size)
        : getAllFollowersOfClassroomApi(classroomID),
    size: 30,
    settle: 300,
  })
  return (
    <PeoplePicker
      who="Students"
      typed={searchName}
      onType={setSearchName}
      list={list}
      choice={useChosen(route.params.chosen)}
      takeAll={list.all}
      empty="No Students"
      onContinue={(chosen) => {
        answer(chosen)
        moves.close()
      }}
    />
  )
}
