import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  createClgClassroomApi,
  editClgClassroomApi,
  getAllClgClassroomTeachersApi,
  getAllClgClassroomTeamMembersApi,
  getClgClassroomsInBatchApi,
} from '@/api/collegeClassrooms'
import { WhereToRouteDialog } from '@/college/WhereToRouteDialog'
import { apiLoaderObservables } from '@/core/hubs/collegeClassroomObservables'
import { useRecord } from '@/core/kept/cache'
import { useWords } from '@/core/user/me'
import type { ClgClassroomRecord } from '@/records/college'
import type { Id } from '@/records/common'
import type { PersonRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { useMaker } from '@/ui/data/useMaker'
import { useGone } from '@/ui/data/useRecordPage'
import { colors, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { useAnchors } from '@/ui/form/useAnchors'
import { useForm, type Check } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import { askPage } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { ChosenPeople } from '@/ui/people/ChosenPeople'
import { fullName } from '@/ui/people/PersonRow'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { Sheet } from '@/ui/Sheet'
import { classTeachers } from './classTeachers'

interface Values {
  name: string
  classTeacher: Id | undefined
  students: readonly PersonRecord[]
}

const checks: Check<Values>[] = [
  { test: ({ name }) => (name ? null : { name: 'Please enter the title' }), to: 'name' },
  {
    test: ({ classTeacher }) =>
      classTeacher === undefined ? { classTeacher: 'Select a Classteacher' } : null,
    to: 'teacher',
  },
]

/** Divides a section off a batch, or changes its name and class teacher. */
export function CreateClgClassroom({ route }: ScreenProps<'CreateClgClassroom'>) {
  const moves = useMoves()
  const { batchId, isEdit, clgClassroom } = route.params
  const { clg_classroom, clg_classroom_small } = useWords()
  const anchors = useAnchors()
  const form = useForm<Values>(
    { name: clgClassroom?.name ?? '', classTeacher: clgClassroom?.classTeacher?.id, students: [] },
    checks,
    anchors.scrollTo,
  )
  const { values, messages } = form
  // What a colleague has changed meanwhile must not be undone.
  const newest = useRecord('clgClassroom', clgClassroom?.id)
  const follow = useEffectEvent(() => {
    if (newest?.classTeacher) form.fill({ name: newest.name ?? '', classTeacher: newest.classTeacher.id })
  })
  useEffect(() => follow(), [newest])
  useGone('clgClassroom', clgClassroom?.id, () => moves.close())
  const [created, setCreated] = useState<ClgClassroomRecord>()
  const teachers = useLoad<PersonRecord[]>(['classTeachers', batchId, clgClassroom?.id], async () => {
    if (clgClassroom) return classTeachers(await getAllClgClassroomTeamMembersApi(clgClassroom.id))
    return getAllClgClassroomTeachersApi(batchId)
  })
  // The answer may be one that another page has asked for.
  const usual = isEdit ? undefined : teachers.data?.[0]?.id
  const preselect = useEffectEvent(() => form.fill({ classTeacher: usual }))
  useEffect(() => {
    if (usual !== undefined) preselect()
  }, [usual])
  const once = useMaker()
  const saving = useAction(
    ({ name, classTeacher = '', students }: Values) =>
      clgClassroom
        ? editClgClassroomApi(clgClassroom.id, { classTeacher, name })
        : once(
            () =>
              createClgClassroomApi(batchId, {
                classTeacher,
                name,
                students: students.map(({ id }) => String(id)),
              }),
            () => getClgClassroomsInBatchApi(batchId, 0, 50),
            (made) => made.find((one) => one.name === name),
          ),
    {
      saved: (classroom) =>
        apiLoaderObservables.triggerClgClassroomObservable({ delete: false, classroom, batchID: batchId }),
      done: (classroom) => (isEdit ? moves.close() : setCreated(classroom)),
    },
  )
  async function select() {
    const students = await askPage<readonly PersonRecord[]>((ask) =>
      moves.push('CreateClassroomSelectStudents', { batchId, chosen: values.students, ask }),
    )
    if (students) form.set({ students })
  }
  return (
    <Screen
      scroll
      scrollRef={anchors.scroll}
      title={`${isEdit ? 'Edit' : 'Create'} ${clg_classroom}`}
      footer={
        <Button
          title={isEdit ? 'Save' : 'Create'}
          busy={saving.busy}
          disabled={values.classTeacher === undefined && !teachers.data}
          onPress={() => {
            const checked = form.check()
            if (checked) saving.start(checked)
          }}
        />
      }
    >
      <View {...anchors.at('name')}>
        <FormField label="Name" placeholder={`${clg_classroom} name`} max={60} {...form.field('name')} />
      </View>
      <View {...anchors.at('teacher')}>
        <Loaded load={teachers}>
          {(staff) => (
            <Field
              label="Classteacher"
              message={
                messages.classTeacher ||
                (staff.length
                  ? ''
                  : isEdit
                    ? 'No tutors found. Please add a tutor to create a course'
                    : 'No tutors found.')
              }
            >
              {staff.length > 0 && (
                <RNPicker
                  title="Select Classteacher"
                  value={values.classTeacher}
                  onValueChange={(classTeacher) => form.set({ classTeacher })}
                >
                  {staff.map((person) => (
                    <RNPickerItem key={person.id} label={fullName(person)} value={person.id} />
                  ))}
                </RNPicker>
              )}
            </Field>
          )}
        </Loaded>
      </View>
      {!isEdit && (
        <View style={styles.students}>
          <View style={styles.row}>
            <View style={styles.texts}>
              <Text style={text.strong}>Add Students</Text>
              <Text style={text.small}>Add students to this {clg_classroom_small}</Text>
            </View>
            <Button small kind="outline" title="Select" onPress={() => void select()} />
          </View>
          <ChosenPeople
            title={`Selected Students (${values.students.length})`}
            people={values.students}
            onRemove={({ id }) => form.set({ students: values.students.filter((one) => one.id !== id) })}
          />
        </View>
      )}
      {/* Closed without a choice it leaves the form too, where "Create" would make a second one. */}
      <Sheet visible={!!created} onClose={() => moves.close()}>
        <WhereToRouteDialog
          isCreatingSection
          onNavigatePressed={(target) => {
            if (target === 'NotNow') moves.close()
            else moves.replace('ClgClassroom', { clgClassroom: created!, batchId })
          }}
        />
      </Sheet>
    </Screen>
  )
}

const styles = StyleSheet.create({
  students: { gap: space.m, paddingTop: space.m, borderTopWidth: 1, borderTopColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1 },
})
