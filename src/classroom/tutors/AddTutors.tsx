/*
 * Searches people by name and lets those who run the classroom make them tutors, or take that
 * back, right in the results. A button calls useTutorChanges, which sends the request and
 * announces the outcome on the tutor hub. The list listens to that same hub and replaces the
 * person's record, and the new role decides which button the row shows next. No row changes its
 * own person directly.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getClassroomSearchTutorApi } from '@/api/classroomMembers'
import { ClassroomRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { TutorRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { useHandedRecord } from '@/ui/data/useRecordPage'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { PersonRow } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { pageObservable } from './pageObservable'
import { useTutorChanges } from './useTutorChanges'

/** Finds people and makes them tutors of a classroom. */
export function AddTutors({ route }: ScreenProps<'AddTutors'>) {
  const { id, role } = useHandedRecord('classroom', route.params.classroom)
  const [typed, setTyped] = useState('')
  const list = usePagedList<TutorRecord>({
    key: ['tutorCandidates', id],
    search: typed,
    fresh: true,
    // The text comes before the classroom's id here, unlike in the search calls of the student
    // pages.
    load: (index, size) => getClassroomSearchTutorApi(typed, id, index, size),
    size: pageSize(20, 30),
    when: typed !== '',
    settle: 800,
    onRefresh: 'empty',
  })
  // The events come from the rows below as well as from other pages that change tutors, so they
  // are matched by classroom first.
  useMerge(list, pageObservable.getManageTutorObservable, {
    mine: ({ classroomID }) => sameId(classroomID, id),
    // The event carries the whole person with the new role, so it can stand in the list as the
    // row's record.
    record: ({ user }) => user as TutorRecord,
    // Keeps a person in the results even when the event says `delete: true`. The record then has
    // the role GUEST, so the button turns from Remove to Add; without this the person could drop
    // out of the search results.
    gone: () => false,
  })
  return (
    <Screen title="Add Tutor">
      <SearchBox value={typed} onChange={setTyped} autoFocus style={styles.search} />
      {typed ? (
        <PagedFlatList
          list={list}
          row={(person) => (
            <SearchListItem person={person} classroomID={id} isAdmin={mayInClassroom(role, 'run')} />
          )}
          empty="No users found"
        />
      ) : (
        <View style={styles.middle}>
          <Notice icon="search" text="Type something to search" />
        </View>
      )}
    </Screen>
  )
}

interface ItemProps {
  person: TutorRecord
  classroomID: Id
  isAdmin: boolean
}

/**
 * One search result. For a viewer who may not run the classroom it shows no role label and no
 * button.
 */
function SearchListItem({ person, classroomID, isAdmin }: ItemProps) {
  // Each row has its own actions, so `busy` is shown only on the button of the person concerned.
  const { busy, add, remove } = useTutorChanges(classroomID, person)
  const { role, archive } = person
  // A label takes the place of the buttons, so administrators and students can't be made tutors or
  // removed from here.
  const label =
    role === ClassroomRole.ADMIN ? 'Admin' : role === ClassroomRole.SUBSCRIBER ? 'Student' : undefined
  // An archived tutor doesn't count as one: the row says "Archived" and offers Add. Once that is
  // saved, the event brings `archive: false` with the role TUTOR, and the button becomes Remove.
  const isTutor = role === ClassroomRole.TUTOR && !archive
  return (
    <PersonRow
      person={person}
      notes={archive && <Text style={styles.archived}>Archived</Text>}
      action={
        isAdmin &&
        (label ? (
          <Text style={text.note}>{label}</Text>
        ) : isTutor ? (
          <Button key="remove" small kind="refuse" title="Remove" busy={busy} onPress={remove} />
        ) : (
          <Button small kind="outline" title="Add" busy={busy} onPress={add} />
        ))
      }
    />
  )
}

const styles = StyleSheet.create({
  search: { marginHorizontal: space.l, marginVertical: space.s },
  middle: { flex: 1, justifyContent: 'center' },
  archived: { fontSize: 13, fontWeight: '600', color: colors.danger },
})
