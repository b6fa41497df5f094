/*
 * Joins a paged candidate search, a set of ticked people and a send action in one PeoplePicker.
 * The typed name is held here and goes to the caller's `load` with the page's index and length.
 * The picker's continue handler starts the action, whose reply goes to `saved` and whose end is
 * told through `done`. Where candidates come from and how they are sent is left to the caller, so
 * the reply type `R` is never looked into here.
 */
import { useState } from 'react'
import type { PagedListRecord } from '@/records/common'
import type { ClassroomCandidateRecord } from '@/records/people'
import { useAction } from '@/ui/data/useAction'
import { usePagedList } from '@/ui/data/usePagedList'
import { PeoplePicker } from '@/ui/people/PeoplePicker'
import { useChosen } from '@/ui/people/useChosen'
import { StudentItem } from './StudentItem'

/**
 * A filled `student` marks somebody who is in already. The row below tests the same field for its
 * "Already added" note, so the two must change together.
 */
const canBeAdded = ({ student }: ClassroomCandidateRecord) => !student

interface Props<R> {
  /** Those who are offered, by what is typed. */
  load(typed: string, index: number, size: number): Promise<PagedListRecord<ClassroomCandidateRecord>>
  size: number
  /** Milliseconds after the last key until the search starts. */
  settle?: number
  add(students: readonly ClassroomCandidateRecord[]): Promise<R>
  saved(reply: R, students: readonly ClassroomCandidateRecord[]): void
  /** Closes the page. */
  done(): void
}

/** The page on which staff tick students in order to add them to what they run. */
export function AddCandidates<R>({ load, size, settle = 800, add: send, saved, done }: Props<R>) {
  const [searchName, setSearchName] = useState('')
  const list = usePagedList<ClassroomCandidateRecord>({
    key: ['candidates'],
    search: searchName,
    fresh: true,
    // Closes over the current `searchName`, so the text sent matches the one given as `search`
    // above.
    load: (index, length) => load(searchName, index, length),
    size,
    nextWhile: 'below',
    settle,
  })
  const choice = useChosen<ClassroomCandidateRecord>()
  const adding = useAction(send, { saved, done })
  return (
    <PeoplePicker
      who="Students"
      title="Add Students"
      placeholder="Search"
      typed={searchName}
      onType={setSearchName}
      list={list}
      choice={choice}
      takeAll={list.all}
      fits={canBeAdded}
      row={(student, { checked, toggle }) => (
        <StudentItem
          student={student}
          already={student.student ? 'Already added' : undefined}
          checked={checked}
          disabled={adding.busy}
          onPress={toggle}
        />
      )}
      busy={adding.busy}
      empty="No Students Found"
      onContinue={adding.start}
    />
  )
}
