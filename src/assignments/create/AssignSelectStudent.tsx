import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { getAllFollowersOfClassroomApi, searchSubscribersApi } from '@/api/classroomMembers'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text, touch } from '@/ui/design'
import { useAnswer } from '@/ui/navigation/answers'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { ChosenPeople } from '@/ui/people/ChosenPeople'
import { PersonRow } from '@/ui/people/PersonRow'
import { useChosen } from '@/ui/people/useChosen'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { Touchable } from '@/ui/Touchable'

/** Chooses among the students of a classroom for the form that asked. */
export function AssignSelectStudent({ navigation, route }: ScreenProps<'AssignSelectStudent'>) {
  const { classroomID, ask } = route.params
  const answer = useAnswer(ask)
  const [searchName, setSearchName] = useState('')
  const list = usePagedList<ClassroomSubscriberRecord>({
    key: ['assignable', classroomID, searchName],
    load: (index, size) =>
      searchName
        ? searchSubscribersApi(classroomID, searchName, index, size)
        : getAllFollowersOfClassroomApi(classroomID),
    size: 30,
    settle: 300,
  })
  const { chosen, has, toggle, add, remove } = useChosen(route.params.chosen)
  const isAll = list.rows.length > 0 && list.rows.every(has)
  return (
    <Screen
      title="Select Students"
      footer={
        <>
          <ChosenPeople title={`Selected Students (${chosen.length})`} people={chosen} onRemove={remove} />
          <Button
            title="Continue"
            disabled={!chosen.length}
            onPress={() => {
              answer(chosen)
              closePage(navigation, route.key)
            }}
          />
        </>
      }
    >
      <SearchBox
        value={searchName}
        onChange={setSearchName}
        placeholder="Search Students"
        style={styles.search}
      />
      {!searchName && list.rows.length > 0 && (
        <Touchable
          style={styles.all}
          pressed="shade"
          onPress={() => (isAll ? remove(...list.rows) : add(list.rows))}
          accessibilityRole="checkbox"
          accessibilityState={{ checked: isAll }}
        >
          <Text style={text.strong}>Select All Students</Text>
          <CheckBox checked={isAll} />
        </Touchable>
      )}
      <PagedFlatList
        list={list}
        row={(student) => (
          <PersonRow
            person={student}
            registerNumber={student.registerNumber}
            onPress={() => toggle(student)}
            state={{ checked: has(student) }}
            end={<CheckBox checked={has(student)} />}
          />
        )}
        empty="No Students"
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
})
