/*
 * Shows a classroom's tutors and lets those who may run it add or remove them. Each page of the
 * reply is reshaped into tutor records before the list sees it. Changes announced on the tutor hub
 * by useTutorChanges or AddTutorClgCourse are merged into the list, and a reload on focus fetches
 * the rest. Adding happens on another page, chosen by the kind of institution.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { loadBroadcastersApi } from '@/api/classroomMembers'
import { ClassroomRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { useInstitution, useMe } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import type { TutorRecord } from '@/records/people'
import { AddRow } from '@/ui/AddRow'
import { Button } from '@/ui/Button'
import { useMerge } from '@/ui/data/useMerge'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { useHandedRecord } from '@/ui/data/useRecordPage'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { PersonRow } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { pageObservable } from './pageObservable'
import { useTutorChanges } from './useTutorChanges'

/** The tutors of a classroom, whom its administrators choose. */
export function ManageTutor({ route }: ScreenProps<'ManageTutor'>) {
  const institution = useInstitution()
  const moves = useMoves()
  const classroom = useHandedRecord('classroom', route.params.classroom)
  const { id } = classroom
  // Kept in state without a setter, so the title stays as it was on the first render even if the
  // classroom's role changes while the page is open.
  const [title] = useState(classroom.role === ClassroomRole.TUTOR ? 'Tutors' : 'Manage Tutors')
  const list = usePagedList<TutorRecord>({
    key: ['tutors', id],
    // The service names the person `userID`, while rows, events and removal work with `id`. As
    // `id` is set after the spread, it wins over an `id` in the reply: `{ userID: 7, id: 31 }`
    // becomes `{ id: 7, role: ClassroomRole.TUTOR }`. The role is filled in because everyone in
    // this list is shown as a tutor, and `length` goes on unchanged.
    load: async (index, size) => {
      const { body, length } = await loadBroadcastersApi(id, index, size)
      const tutors = body.map(({ userID, ...tutor }) => ({
        ...tutor,
        id: userID,
        role: ClassroomRole.TUTOR,
      }))
      return { body: tutors, length }
    },
    size: pageSize(20, 30),
  })
  // Unlike AddTutors, this passes no `gone` of its own, as somebody who was removed has no place
  // among the tutors.
  useMerge(list, pageObservable.getManageTutorObservable, {
    mine: ({ classroomID }) => sameId(classroomID, id),
    record: (event) => event.user,
  })
  // Nobody tells what colleagues have changed.
  useReloadOnFocus(list.reload)
  // The college page picks from the department's staff and needs only the id; the other one
  // searches people and is handed the whole classroom record, from which it also reads the role.
  const add = () => {
    if (institution.features?.enableCollegeHierarchy) moves.goTo('AddTutorClgCourse', { classroomId: id })
    else moves.goTo('AddTutors', { classroom })
  }
  return (
    <Screen title={title}>
      {mayInClassroom(classroom.role, 'run') && (
        <AddRow verb="Add" noun="Tutor" onPress={add} style={styles.add} />
      )}
      <PagedFlatList
        list={list}
        row={(tutor) => <ListItem tutor={tutor} classroom={classroom} />}
        empty="No Tutors"
      />
    </Screen>
  )
}

/**
 * One tutor. Remove asks first and then announces the change on the hub that the list above is
 * merged with, so the row needs no callback from its parent.
 */
function ListItem({ tutor, classroom }: { tutor: TutorRecord; classroom: ClassroomRecord }) {
  const me = useMe()
  const institution = useInstitution()
  const moves = useMoves()
  const { busy, remove } = useTutorChanges(classroom.id, tutor)
  const isAdmin = mayInClassroom(classroom.role, 'run')
  // Comes first in both uses below: people can open their own profile even where
  // `disableProfileNavigation` is set.
  const isSelf = sameId(tutor.id, me.id ?? '')
  const hasProfile = isSelf || isAdmin || !institution.features?.disableProfileNavigation
  // One's own row leads to the profile page that takes no user, any other row to the public view
  // with the tutor's id.
  const open = () => {
    if (isSelf) moves.goTo('UserProfile')
    else moves.push('UserProfilePublicView', { user: tutor.id })
  }
  return (
    <PersonRow
      person={tutor}
      onPress={hasProfile ? open : undefined}
      action={isAdmin && <Button small kind="refuse" title="Remove" busy={busy} onPress={remove} />}
    />
  )
}

const styles = StyleSheet.create({ add: { paddingHorizontal: space.l } })
