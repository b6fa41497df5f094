/*
 * Runs a screen on which tutors are searched for and handed back to the screen that asked for
 * them. Unlike a plain list it has nothing to show before something is typed, because the paged
 * list is held back until then. Continuing answers the request with the chosen people and then
 * closes the screen.
 */
import { useState } from 'react'
import { searchPeopleApi } from '@/api/courseStudents'
import type { CoursePersonRecord } from '@/records/people'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import { useAnswer } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PeoplePicker } from '@/ui/people/PeoplePicker'
import { useChosen } from '@/ui/people/useChosen'

/** Finds the tutors of a new classroom among the people who may teach the course. */
export function SelectTutors({ route }: ScreenProps<'SelectTutors'>) {
  const moves = useMoves()
  const { courseId, ask } = route.params
  const answer = useAnswer(ask)
  const [typed, setTyped] = useState('')
  const list = usePagedList<CoursePersonRecord>({
    key: ['tutorsToChoose', courseId],
    search: typed,
    fresh: true,
    // The picture is settled before the page reaches the list, so the picker can read profilePic
    // for everyone. The other name is used only where profilePic is null or undefined.
    load: async (index, size) => {
      const page = await searchPeopleApi(courseId, typed, index, size)
      // This search names their pictures differently.
      const body = page.body.map((person) => ({
        ...person,
        profilePic: person.profilePic ?? person.profilePhoto,
      }))
      // The rest of the page is passed on as it came, with just its people replaced.
      return { ...page, body }
    },
    size: pageSize(15, 30),
    when: typed !== '',
    settle: 300,
  })
  return (
    <PeoplePicker
      who="Tutors"
      typed={typed}
      onType={setTyped}
      list={list}
      choice={useChosen(route.params.chosen)}
      canBeEmpty
      onlyFound
      empty="No Tutors"
      onContinue={(chosen) => {
        answer(chosen)
        moves.close()
      }}
    />
  )
}
