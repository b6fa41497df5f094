/*
 * Shows the subjects of one course for one year, grouped by semester. Two loads follow each other:
 * the years of the course come first, and the subjects wait until a year is known. The year is the
 * reader's choice or, before there is one, the last in the list.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getAllYearsUnderCourseApi, getSubjectUnderCourse } from '@/api/questionBank'
import type { SemesterRecord } from '@/records/questionBank'
import { pullToReload, useLoad } from '@/ui/data/useLoad'
import { space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { CourseSubjectItem } from './CourseSubjectItem'

/** The papers of a course, one year at a time. */
export function UniversityCoursesSubject({ route }: ScreenProps<'UniversityCoursesSubject'>) {
  const { id, name } = route.params.course
  // Stays undefined until the reader picks, so that the default can follow the loaded years
  // without an effect to copy it into state.
  const [chosen, setChosen] = useState<string>()
  const years = useLoad(['questionBankYears', id], () => getAllYearsUnderCourseApi(id))
  // The picker compares its value with those of its items, so the years are turned into strings
  // once, for both.
  const all = (years.data ?? []).map(String)
  // With years 2021, 2022 and 2023 and no choice made, this gives '2023'. It is undefined while
  // the years load and when there are none; the screen then shows the state of the years' load
  // instead of the picker.
  const year = chosen ?? all.at(-1)
  const subjects = useLoad(['questionBankSubjects', id, year], () => getSubjectUnderCourse(id, year), {
    when: !!year,
  })
  // Used for a course without years, for missing subjects and for an empty list of groups.
  const nothing = <Notice text="No Questions Found" />
  return (
    <Screen title={name} scroll refresh={pullToReload(subjects)}>
      {year ? (
        <>
          <Field label="Select Year">
            <RNPicker title="Years" value={year} onValueChange={setChosen}>
              {all.map((each) => (
                <RNPickerItem key={each} label={each} value={each} />
              ))}
            </RNPicker>
          </Field>
          <Loaded load={subjects} missing={nothing}>
            {(groups) =>
              groups.length ? groups.map((group, at) => <Semester key={at} {...group} />) : nothing
            }
          </Loaded>
        </>
      ) : (
        <Loaded load={years} missing={nothing}>
          {() => nothing}
        </Loaded>
      )}
    </Screen>
  )
}

/**
 * A group without a semester gets no heading, and one without subjects draws no items. Places
 * start again at 0 in each group.
 */
const Semester = ({ semester, subjects = [] }: SemesterRecord) => (
  <View style={styles.group}>
    {semester ? <Text style={text.heading}>{semester}</Text> : null}
    {subjects.map((subject, place) => (
      <CourseSubjectItem key={subject.id} subject={subject} place={place} />
    ))}
  </View>
)

const styles = StyleSheet.create({ group: { gap: space.m } })
