/*
 * Lets the user pick a batch of a program and shows the students in it. The batches are loaded
 * once for the program and then follow course events; the chosen id is kept apart from them and
 * matched against the list at each drawing. Students then loads its pages for the batch that
 * results.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getBatchesApi, getStudentsUnderBatchApi } from '@/api/departments'
import { profileOpener } from '@/college/profileOpener'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { PersonRecord } from '@/records/people'
import { useLoad } from '@/ui/data/useLoad'
import { merged } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, inColumn, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { useMoves } from '@/ui/navigation/useMoves'
import { PersonRow } from '@/ui/people/PersonRow'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'

const idOf = ({ id }: CourseRecord) => id

/** The students of a program, one batch at a time. */
export function ProgramStudents({ programId }: { programId: Id }) {
  const batches = useLoad(['programBatches', programId], () => getBatchesApi(programId))
  const [chosen, setChosen] = useState<Id>()
  // Course events reach this handler for any program, so those of others are dropped before the
  // batches or the choice are touched.
  useObservable(observables.getCourseObservables, ({ course, delete: gone, programID }) => {
    if (!sameId(programID, programId)) return
    // Undefined while the batches haven't loaded, which is different from false. It is asked
    // before the merge, since afterwards a new batch would count as known.
    const isKnown = batches.data?.some(({ id }) => sameId(id, course.id))
    batches.change((old) => [...merged(old, course, !!gone, idOf, { unknown: 'end' })])
    // The comparison with false matters: with batches 1 and 2 loaded, an event for 3 selects it,
    // one for 2 leaves the choice alone, and one that comes before the load selects nothing.
    if (!gone && isKnown === false) setChosen(course.id)
  })
  return (
    <Loaded load={batches}>
      {(all) => {
        // Falls back to the first batch when nothing is chosen or the chosen one has been removed.
        // With no batches at all it is undefined, and the notice takes the place of the picker.
        const batch = all.find(({ id }) => sameId(id, chosen)) ?? all[0]
        return (
          <View style={styles.page}>
            {batch ? (
              <View style={styles.choice}>
                <Field label="Select Batch">
                  <RNPicker title="Select Batch" value={batch.id} onValueChange={setChosen}>
                    {all.map(({ id, name = '' }) => (
                      <RNPickerItem key={id} label={name} value={id} />
                    ))}
                  </RNPicker>
                </Field>
              </View>
            ) : (
              <View style={styles.none} accessibilityRole="alert">
                <Icon name="warning" size={20} color={colors.danger} />
                <Text style={styles.red}>No batches found, Please create a batch</Text>
              </View>
            )}
            <Students batchId={batch?.id} reloadBatches={batches.reload} />
          </View>
        )
      }}
    </Loaded>
  )
}

function Students({ batchId, reloadBatches }: { batchId: Id | undefined; reloadBatches(): void }) {
  const moves = useMoves()
  const list = usePagedList<PersonRecord>({
    key: ['batchStudents', batchId],
    // Without a batch there is nothing to ask the server for, so the list is simply empty.
    load: async (index, size) =>
      batchId === undefined ? [] : getStudentsUnderBatchApi(batchId, index, size),
    size: pageSize(20, 30),
    // The students of another batch must not stand under the name of this one.
    onRefresh: 'empty',
  })
  // Without a batch, a refresh of the students could only give an empty list again, so it reloads
  // the batches instead. In the rows, a student with an email is passed on without the phone
  // number.
  return (
    <PagedFlatList
      list={batchId === undefined ? { ...list, refresh: reloadBatches } : list}
      row={(student) => (
        <PersonRow
          person={student.email ? { ...student, phone: undefined } : student}
          onPress={profileOpener(moves, student.id)}
        />
      )}
      empty="No Students Found"
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  choice: { ...inColumn, padding: space.l, paddingBottom: space.s },
  none: { ...inColumn, flexDirection: 'row', alignItems: 'center', gap: space.s, padding: space.l },
  red: { ...text.body, flex: 1, color: colors.danger },
})
