/*
 * Runs a screen on which students of one course are picked and handed back to the screen that
 * asked for them. The typed text and the paged list live here, the picker draws them, and
 * useChosen starts from the students passed in the route. Continuing answers the request first and
 * then closes the screen.
 */
import { useState } from 'react'
import { loadCourseSubscribersApi, searchCourseSubscribersApi } from '@/api/courseStudents'
import type { CourseSubscriberRecord } from '@/records/course'
import { usePagedList } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import { useAnswer } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PeoplePicker } from '@/ui/people/PeoplePicker'
import { useChosen } from '@/ui/people/useChosen'

const everybody = -1

/** Chooses among the students of a course for the form of a classroom. */
export function SelectStudents({ route }: ScreenProps<'SelectStudents'>) {
  const moves = useMoves()
  const { courseId, ask } = route.params
  const answer = useAnswer(ask)
  const [typed, setTyped] = useState('')
  const list = usePagedList<CourseSubscriberRecord>({
    key: ['courseStudentsToChoose', courseId],
    search: typed,
    fresh: true,
    // Typed text chooses the request: with none the course's subscribers are paged through, and
    // with some the search is. The text is also given to the list as search, beside the key that
    // holds the course.
    load: (index, size) =>
      typed
        ? searchCourseSubscribersApi(courseId, typed, index, size)
        : loadCourseSubscribersApi(courseId, index, size, everybody),
    size: 15,
    settle: 300,
  })
  return (
    <PeoplePicker
      who="Students"
      typed={typed}
      onType={setTyped}
      list={list}
      choice={useChosen(route.params.chosen)}
      takeAll={async () => (await loadCourseSubscribersApi(courseId, 0, list.count, everybody)).body}
      canBeEmpty
      empty="No Students"
      onContinue={(chosen) => {
        answer(chosen)
        moves.close()
      }}
    />
  )
}
