import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { PagedListRecord } from '@/records/common'
import type { ClassroomCandidateRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { usePagedList } from '@/ui/data/usePagedList'
import { space } from '@/ui/design'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { ChosenPeople } from '@/ui/people/ChosenPeople'
import { SelectAll } from '@/ui/people/SelectAll'
import { useChosen } from '@/ui/people/useChosen'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { StudentItem } from './StudentItem'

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
    load: (index, length) => load(searchName, index, length),
    size,
    nextWhile: 'below',
    settle,
  })
  const choice = useChosen<ClassroomCandidateRecord>()
  const { chosen, has, toggle, remove } = choice
  const adding = useAction(send, { saved, done })
  return (
    <Screen
      title="Add Students"
      footer={
        <>
          <ChosenPeople
            title={`Selected Students (${chosen.length})`}
            people={chosen}
            onRemove={remove}
            disabled={adding.busy}
          />
          <Button
            title="Continue"
            disabled={!chosen.length}
            busy={adding.busy}
            onPress={() => adding.start(chosen)}
          />
        </>
      }
    >
      <SearchBox value={searchName} onChange={setSearchName} style={styles.search} />
      {!searchName && list.current && list.count > 0 && (
        <SelectAll who="Students" list={list} choice={choice} fits={canBeAdded} disabled={adding.busy} />
      )}
      <PagedFlatList
        list={list}
        row={(student) => (
          <StudentItem
            student={student}
            already={student.student ? 'Already added' : undefined}
            checked={has(student)}
            disabled={adding.busy}
            onPress={() => toggle(student)}
          />
        )}
        empty="No Students Found"
        threshold={0.2}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  search: { marginHorizontal: space.l, marginVertical: space.s },
})
