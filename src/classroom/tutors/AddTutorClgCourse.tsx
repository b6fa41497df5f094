/*
 * Lists the staff of a department and makes the chosen ones tutors of a course, one request after
 * the other. Each success is booked at once in three places: the tutor hub, the choice and the
 * loaded staff list. A failure therefore leaves just the unfinished people chosen, and Save can be
 * pressed again. The staff list is reloaded after a failure, and the next run checks the choice
 * against it before sending.
 */
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { addBroadCasterApi } from '@/api/classroomMembers'
import { getAllDepartmentStaffApi } from '@/api/departments'
import { ClassroomRole } from '@/core/common/enums'
import { RefreshControl } from '@/platform/refresh'
import type { DepartmentStaffRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { useAction } from '@/ui/data/useAction'
import { pullToReload, useLoad } from '@/ui/data/useLoad'
import { colors, inColumn, text } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { ChosenPeople } from '@/ui/people/ChosenPeople'
import { PersonRow } from '@/ui/people/PersonRow'
import { useChosen } from '@/ui/people/useChosen'
import { Screen } from '@/ui/Screen'
import { pageObservable } from './pageObservable'

/**
 * No role and GUEST both mean that the person can still be added. Any other role blocks the row,
 * not only that of a tutor.
 */
const isAdded = ({ courseRole }: DepartmentStaffRecord) => !!courseRole && courseRole !== ClassroomRole.GUEST

/** Makes members of a department tutors of one of its courses. */
export function AddTutorClgCourse({ route }: ScreenProps<'AddTutorClgCourse'>) {
  const moves = useMoves()
  const { classroomId } = route.params
  const staff = useLoad(['departmentStaff', classroomId], () => getAllDepartmentStaffApi(classroomId))
  const { chosen, has, toggle, remove } = useChosen<DepartmentStaffRecord>()
  const saving = useAction(
    async () => {
      // The requests run in order, and a rejected one ends the loop. With A, B and C chosen and B
      // refused, A is a tutor and out of the choice, while B and C stay chosen and C hasn't been
      // sent.
      for (const member of chosen) {
        // The chosen record dates from the moment of the tick, so the role is read from the loaded
        // list instead, which may have been reloaded since. Somebody who is no longer in that list
        // is still sent.
        const newest = staff.data?.find(({ id }) => id === member.id)
        if (newest && isAdded(newest)) {
          // Has become a member meanwhile, so the person is dropped from the choice without a
          // request or an event.
          remove(member)
          continue
        }
        // The reply names the person `userID`, while listeners on the hub expect `id`; the field
        // is renamed and the role filled in before the event goes out.
        const { userID, ...tutor } = await addBroadCasterApi(classroomId, member.id)
        pageObservable.triggerManageTutorObservable({
          classroomID: classroomId,
          user: { ...tutor, id: userID, role: ClassroomRole.TUTOR },
          delete: false,
        })
        // Whoever was added before a failure isn't sent again.
        remove(member)
        // Marks the person in the loaded list without asking the service again. `isAdded` then
        // holds for the row, which loses its press handler and shows a ticked, disabled box.
        staff.change((all) =>
          all.map((one) => (one.id === member.id ? { ...one, courseRole: ClassroomRole.TUTOR } : one)),
        )
      }
    },
    {
      done: () => moves.close(),
      failed: 'something went wrong, Try again later',
      // A colleague may have added one of them meanwhile, whom the service refuses for ever.
      undo: () => staff.reload(),
    },
  )
  return (
    <Screen
      title="Add Tutor"
      footer={
        <>
          <ChosenPeople title="Selected Tutors" people={chosen} onRemove={remove} disabled={saving.busy} />
          <Button title="Save" disabled={!chosen.length} busy={saving.busy} onPress={() => saving.start()} />
        </>
      }
    >
      <Loaded load={staff}>
        {(all) => (
          <FlatList
            data={all}
            keyExtractor={({ id }) => String(id)}
            contentContainerStyle={styles.list}
            refreshControl={<RefreshControl {...pullToReload(staff)} tintColor={colors.primary} />}
            ListEmptyComponent={<Notice text="No Data" />}
            renderItem={({ item }) => (
              <PersonRow
                person={item}
                onPress={isAdded(item) ? undefined : () => toggle(item)}
                disabled={saving.busy}
                state={{ checked: has(item) }}
                notes={
                  <View>
                    {!!item.role && <Text style={text.small}>{item.role}</Text>}
                    {isAdded(item) && <Text style={styles.added}>Already Added</Text>}
                  </View>
                }
                end={<CheckBox checked={has(item) || isAdded(item)} disabled={isAdded(item)} />}
              />
            )}
          />
        )}
      </Loaded>
    </Screen>
  )
}

const styles = StyleSheet.create({
  list: { ...inColumn, flexGrow: 1 },
  added: { fontSize: 13, fontWeight: '600', color: colors.danger },
})
