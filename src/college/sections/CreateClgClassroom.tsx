/*
 * Holds the form that creates a section in a batch or edits an existing one, depending on whether
 * the route names a section. Creating also offers a choice of students, made on another page that
 * answers back, and suggests the first teacher found. A save is announced to the section lists;
 * after that an edit closes the page, while a creation asks where to go next.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  createClgClassroomApi,
  editClgClassroomApi,
  getAllClgClassroomTeachersApi,
  getAllClgClassroomTeamMembersApi,
  getClgClassroomByIDApi,
  getClgClassroomsInBatchApi,
} from '@/api/collegeClassrooms'
import { WhereToRouteDialog } from '@/college/WhereToRouteDialog'
import { apiLoaderObservables as sections } from '@/core/hubs/collegeClassroomObservables'
import { useWords } from '@/core/user/me'
import type { ClgClassroomRecord } from '@/records/college'
import type { Id } from '@/records/common'
import type { PersonRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { useMaker } from '@/ui/data/useMaker'
import { colors, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import type { Check } from '@/ui/form/useForm'
import { useRecordForm } from '@/ui/form/useRecordForm'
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

/**
 * One shape serves both modes. The students are sent only when creating; in an edit the list
 * starts empty and is never shown.
 */
interface Values {
  name: string
  classTeacher: Id | undefined
  students: readonly PersonRecord[]
}

/**
 * A check gives null when the value is fine, or a message under the name of the field it belongs
 * to.
 */
const checks: Check<Values>[] = [
  { test: ({ name }) => (name ? null : { name: 'Please enter the title' }) },
  {
    // Only undefined counts as not chosen, so an id of 0 would pass.
    test: ({ classTeacher }) =>
      classTeacher === undefined ? { classTeacher: 'Select a Classteacher' } : null,
  },
]

/** Divides a section off a batch, or changes its name and class teacher. */
export function CreateClgClassroom({ route }: ScreenProps<'CreateClgClassroom'>) {
  const moves = useMoves()
  const { batchId, collegeClassroomID } = route.params
  // This one test decides the loader, the request, the texts and what happens after saving.
  const isEdit = collegeClassroomID !== undefined
  const { clg_classroom, clg_classroom_small } = useWords()
  // The key is null when creating, as there is no record to load then. The assertion in the loader
  // relies on it being called only for an edit.
  const form = useRecordForm(
    isEdit ? ['clgClassroom', collegeClassroomID] : null,
    () => getClgClassroomByIDApi(collegeClassroomID!),
    {
      // Also copes with no section at all, which gives the blank form used for creating.
      read: (section): Values => ({
        name: section?.name ?? '',
        classTeacher: section?.classTeacher?.id,
        students: [],
      }),
      checks,
    },
  )
  const { values, messages } = form
  const [created, setCreated] = useState<ClgClassroomRecord>()
  // An existing section has a team, from which the class teachers are picked out. A new one has
  // none yet, so the teachers are asked for by batch. The section's id in the key keeps the two
  // answers apart.
  const teachers = useLoad<PersonRecord[]>(['classTeachers', batchId, collegeClassroomID], async () => {
    if (isEdit) return classTeachers(await getAllClgClassroomTeamMembersApi(collegeClassroomID))
    return getAllClgClassroomTeachersApi(batchId)
  })
  // The answer may be one that another page has asked for.
  const usual = isEdit ? undefined : teachers.data?.[0]?.id
  // As an effect event it sees the form of the latest render without being a dependency. Otherwise
  // the effect would have to list the form and could run again whenever that changed.
  const preselect = useEffectEvent(() => form.suggest({ classTeacher: usual }))
  useEffect(() => {
    // Runs only when the first teacher's id appears or changes. In an edit that id is always
    // undefined, so the section's own class teacher is not overridden by a suggestion.
    if (usual !== undefined) preselect()
  }, [usual])
  const once = useMaker()
  // An edit sends just the name and the class teacher. A creation also sends the student ids as
  // text and goes through the maker, which is given a way to find the new section among those of
  // the batch.
  const saving = useAction(
    () =>
      form.save(({ name, classTeacher = '', students }) =>
        isEdit
          ? editClgClassroomApi(collegeClassroomID, { classTeacher, name })
          : once(
              createClgClassroomApi(batchId, {
                classTeacher,
                name,
                students: students.map(({ id }) => String(id)),
              }),
              {
                // Only the first 50 sections of the batch are looked through.
                list: () => getClgClassroomsInBatchApi(batchId, 0, 50),
                // The new section has no known id until an answer arrives, so the name just sent
                // is what it is recognised by.
                find: (made) => made.find((one) => one.name === name),
              },
            ),
      ),
    {
      // Both modes announce the saved record with delete set to false, so a list of this batch
      // hears of a new section and of a changed one in the same way.
      saved: (classroom) =>
        sections.triggerClgClassroomObservable({ delete: false, classroom, batchID: batchId }),
      // An edit is finished here and leaves. A creation stores the new record instead, which opens
      // the sheet at the end of the page.
      done(classroom) {
        form.kept()
        if (isEdit) moves.close()
        else setCreated(classroom)
      },
    },
  )
  // Waits for the other page to answer and hands it the present choice to start from. No answer
  // keeps the earlier students, while an empty list is still an answer and clears them.
  async function select() {
    const students = await askPage<readonly PersonRecord[]>((ask) =>
      moves.push('CreateClassroomSelectStudents', { batchId, chosen: values.students, ask }),
    )
    if (students) form.set({ students })
  }
  return (
    <Screen
      scroll
      title={`${isEdit ? 'Edit' : 'Create'} ${clg_classroom}`}
      until={form.until}
      footer={
        <Button
          title={isEdit ? 'Save' : 'Create'}
          busy={saving.busy}
          disabled={values.classTeacher === undefined && !teachers.data}
          onPress={() => saving.start()}
        />
      }
    >
      <FormField label="Name" placeholder={`${clg_classroom} name`} max={60} {...form.field('name')} />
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
            // The sheet is visible only once a section has been created, so the assertion holds.
            // Replacing the form, not pushing on top of it, means that going back from the section
            // does not lead to the filled-in form again.
            if (target === 'NotNow') moves.close()
            else moves.replace('ClgClassroom', { clgClassroom: created!, batchId })
          }}
        />
      </Sheet>
    </Screen>
  )
}

/**
 * The text column takes the width that the "Select" button leaves over.
 */
const styles = StyleSheet.create({
  students: { gap: space.m, paddingTop: space.m, borderTopWidth: 1, borderTopColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1 },
})
