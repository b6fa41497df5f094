import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  addSubscriberToClassroomApi,
  getFollowersOfCourseApi,
  searchFollowersOfCourseFromClassroomApi,
} from '@/api/classroomMembers'
import {
  getAllSectionStudentsForClgCourseApi,
  searchSectionStudentsForClgCourseApi,
} from '@/api/collegeClassrooms'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { getEnterprise } from '@/core/session'
import type { Id } from '@/records/common'
import type { ClassroomCandidateRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text, touch } from '@/ui/design'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { ChosenPeople } from '@/ui/people/ChosenPeople'
import { useChosen } from '@/ui/people/useChosen'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { Touchable } from '@/ui/Touchable'
import { StudentItem } from './StudentItem'

/** Students of the course; in a college the classroom itself is the course. */
function candidates(classroomID: Id, typed: string, index: number, size: number) {
  const isCollege = getEnterprise().features?.enableCollegeHierarchy
  if (typed) {
    const search = isCollege ? searchSectionStudentsForClgCourseApi : searchFollowersOfCourseFromClassroomApi
    return search(classroomID, typed, index, size)
  }
  const load = isCollege ? getAllSectionStudentsForClgCourseApi : getFollowersOfCourseApi
  return load(classroomID, index, size)
}

const canBeAdded = ({ student }: ClassroomCandidateRecord) => !student

/** Adds students of the course to one of its classrooms. */
export function AddStudents({ navigation, route }: ScreenProps<'AddStudents'>) {
  const { classroomID } = route.params
  const [searchName, setSearchName] = useState('')
  const list = usePagedList<ClassroomCandidateRecord>({
    key: ['candidates', classroomID, searchName],
    load: (index, size) => candidates(classroomID, searchName, index, size),
    size: pageSize(12, 30),
    nextWhile: 'below',
    settle: 800,
  })
  const { chosen, has, toggle, add, remove } = useChosen<ClassroomCandidateRecord>()
  const adding = useAction(
    () => addSubscriberToClassroomApi(classroomID, { userIDs: chosen.map(({ id }) => id) }),
    {
      saved: (added) =>
        added.forEach((user) =>
          ClassroomPageObservables.triggerSubscriberFromRequest({
            delete: false,
            channelID: classroomID,
            user,
          }),
        ),
      done: () => closePage(navigation, route.key),
    },
  )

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
            onPress={() => adding.start()}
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
