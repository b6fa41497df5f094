import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { PagedListRecord } from '@/records/common'
import type { ClassroomCandidateRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text, touch } from '@/ui/design'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { ChosenPeople } from '@/ui/people/ChosenPeople'
import { useChosen } from '@/ui/people/useChosen'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { Touchable } from '@/ui/Touchable'
import { StudentItem } from './StudentItem'

const canBeAdded = ({ student }: ClassroomCandidateRecord) => !student

interface Props<R> {
  /** Those who are offered, by what is typed. */
  load(typed: string, index: number, size: number): Promise<PagedListRecord<ClassroomCandidateRecord>>
  size: number
  add(students: readonly ClassroomCandidateRecord[]): Promise<R>
  saved(reply: R, students: readonly ClassroomCandidateRecord[]): void
  /** Closes the page. */
  done(): void
}

/** The page on which staff tick students in order to add them to what they run. */
export function AddCandidates<R>({ load, size, add: send, saved, done }: Props<R>) {
  const [searchName, setSearchName] = useState('')
  const list = usePagedList<ClassroomCandidateRecord>({
    key: [searchName],
    load: (index, length) => load(searchName, index, length),
    size,
    nextWhile: 'below',
    settle: 800,
  })
  const { chosen, has, toggle, add, remove } = useChosen<ClassroomCandidateRecord>()
  const adding = useAction(send, { saved, done })

  const open = list.rows.filter(canBeAdded)
  const isWhole = list.rows.length >= list.count
  const selectAllChecked = isWhole && list.rows.length > 0 && open.every(has)
  const selecting = useAction(() => list.all(), {
    done: (rows) => add(rows.filter(canBeAdded)),
  })
  const onSelectAllPressed = () => (selectAllChecked ? remove(...open) : selecting.start())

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
      {!searchName && list.count > 0 && (
        <Touchable
          style={styles.all}
          pressed="shade"
          onPress={onSelectAllPressed}
          disabled={adding.busy || selecting.busy}
          accessibilityRole="checkbox"
          accessibilityState={{ checked: selectAllChecked }}
        >
          <Text style={text.strong}>Select All Students</Text>
          <View style={styles.box}>
            {selecting.busy ? <CircularLoader /> : <CheckBox checked={selectAllChecked} />}
          </View>
        </Touchable>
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
  all: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: touch,
    paddingHorizontal: space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  box: { width: 24, alignItems: 'center' },
})
