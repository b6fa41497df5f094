/*
 * Collects what a classroom needs in one form and sends it either as a new classroom or as changes
 * to a stored one, depending on whether the route carries a classroom id. Choices reach the form
 * by three roads: pages that answer a promise, an observable for imported resources, and the
 * course chooser on the screen itself. Tutors, students and resources hang on the course, so one
 * has to be chosen before they can be picked, and choosing another empties them. A finished save
 * tells the classroom observables and closes the page.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  createEnterpiseClassroomApi,
  getClassroomByIDApi,
  getClassroomsInCourseApi,
  modifyEnterpriseClassroomApi,
} from '@/api/classrooms'
import { getSupportedCurrenciesApi } from '@/api/coursePurchase'
import { getCoursesCreatedByUserApi } from '@/api/courses'
import { failureText, isOffline, somethingWrong } from '@/core/services/failure'
import { useRecord } from '@/core/kept/cache'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { showFailure } from '@/core/common/toast'
import { useInstitution, useWords } from '@/core/user/me'
import type { CourseSubscriberRecord } from '@/records/course'
import type { CoursePersonRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { useMaker } from '@/ui/data/useMaker'
import { colors, radius, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { useRecordForm } from '@/ui/form/useRecordForm'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import { askPage } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { ChosenPeople } from '@/ui/people/ChosenPeople'
import { Screen } from '@/ui/Screen'
import { Tick } from '@/ui/Tick'
import {
  changedClassroomBody,
  classroomChecks,
  classroomParts,
  classroomValues,
  newClassroomBody,
  type ClassroomValues,
} from './classroomForm'
import { LessonPlanRow } from './LessonPlanRow'
import { PickRow } from './PickRow'
import { SelectCourse } from './SelectCourse'
import { TermsLine } from './TermsLine'
import { TutorPayment } from './TutorPayment'

/** Makes a classroom of a course, or changes what it is called and how it is run. */
export function CreateEnterpriseClassroom({ route }: ScreenProps<'CreateEnterpriseClassroom'>) {
  const moves = useMoves()
  const { classroomID, selectedCourse } = route.params
  // The whole screen turns on this test: whether a stored classroom is loaded, which call saves,
  // and which sections are shown. It is strict, so an undefined id would count as editing; callers
  // pass null for a new classroom.
  const isNew = classroomID === null
  const words = useWords()
  const { classroom: word, classroom_small, course, course_small } = words
  // An institution without feature flags gets an empty object, which hides the course code field
  // and leaves the online meeting tick on show, as both flags then read as unset.
  const { features = {}, enterpriseID } = useInstitution()
  const currencies = useLoad(['currencies', auth.id], getSupportedCurrenciesApi).data ?? []
  // The currency the stored classroom is already paid in, which the supported list may no longer
  // hold.
  const held = useRecord('classroom', classroomID ?? undefined)?.tutorPaymentCurrency
  // Adds the held currency so that the present choice stays selectable. With INR and USD
  // supported, a held EUR gives three entries, while a held USD still gives two because the Set
  // drops the repeat. An empty list stays empty, so the held currency is not offered alone while
  // the others are still loading.
  const offered = held && currencies.length ? [...new Set([...currencies, held])] : currencies
  // A new classroom has no cache key and nothing to read. The assertion on the id in the loader
  // holds only as long as the loader is not run for a null key.
  const form = useRecordForm(
    isNew ? null : ['classroom', classroomID],
    () => getClassroomByIDApi(classroomID!),
    {
      // The course from the route is handed over here, so the form knows it from the start and the
      // course button can be left out below.
      read: (classroom) => classroomValues(classroom, selectedCourse ?? undefined),
      checks: classroomChecks(isNew, offered),
      together: classroomParts,
    },
  )
  // The remove handlers further down filter these lists by object identity, so ChosenPeople has to
  // hand back the very object it was given; a copy would remove nobody.
  const { values, messages } = form
  const [isChoosing, setIsChoosing] = useState(false)
  // Asked for under the same condition that shows the course button. When editing, or when the
  // route names the course, there is nothing to choose from.
  const courses = useLoad(['coursesToManage', auth.id], getCoursesCreatedByUserApi, {
    when: isNew && !selectedCourse,
  })
  // The import page is opened without an ask callback, so its choice comes back through this
  // observable instead. What arrives replaces the whole list of resources and is not added to it.
  useObservable(observables.getCourseResourcesImportObservable, (resources) => form.set({ resources }))

  const once = useMaker()
  // Takes the values handed over by the form's save and not those of the last render. The body is
  // built once, so the request and the lookup below speak of the same name and course.
  const create = (wanted: ClassroomValues) => {
    const body = newClassroomBody(wanted)
    return once(createEnterpiseClassroomApi(body), {
      // Gives the maker a way to look for the classroom among those of the course, besides the
      // answer to the request itself.
      list: () => getClassroomsInCourseApi(body.courseID, 0, 50),
      // The match is on the exact name that was sent, so a difference in capitals or spacing
      // counts as another classroom.
      find: (made) => made.find(({ name }) => name === body.name),
    })
  }
  // Both ways of saving pass through form.save. The inner values shadow the outer ones on purpose
  // of scope: the body is built from what the form hands over. Testing isNew also narrows
  // classroomID to a real id for the modify call, with no assertion needed.
  const saving = useAction(
    () =>
      form.save((values) =>
        isNew ? create(values) : modifyEnterpriseClassroomApi(classroomID, changedClassroomBody(values)),
      ),
    {
      // Tells listeners that the classroom was made or changed, not deleted, and gives them the
      // result to work with.
      saved: (channel) => observables.triggerClassroomObservables({ delete: false, channel }),
      done: () => moves.close(),
      // The error's own text is shown just for a failed creation while online. A failed edit, or
      // any failure while offline, gets the general message.
      failed: (error) => (isNew && !isOffline(error) ? failureText(error) : somethingWrong),
    },
  )

  /** What is picked belongs to a course. */
  const ofCourse = (pick: (courseId: string | number) => void) => () =>
    values.course ? pick(values.course.id) : showFailure(`Please select a ${course_small}`)
  // ofCourse returns a press handler, so the course is looked up at the press. Without one the
  // user gets a toast and no page opens.
  const pickTutors = ofCourse((courseId) => {
    // Leaving the page without an answer gives a falsy result and keeps the present tutors. An
    // empty array is truthy, so confirming with nobody chosen does clear them.
    void askPage<CoursePersonRecord[]>((ask) =>
      moves.push('SelectTutors', { courseId, chosen: values.tutors, ask }),
    ).then((tutors) => tutors && form.set({ tutors }))
  })
  const pickStudents = ofCourse((courseId) => {
    void askPage<CourseSubscriberRecord[]>((ask) =>
      moves.push('SelectStudents', { courseId, chosen: values.students, ask }),
    ).then((students) => students && form.set({ students }))
  })
  // The classroomId parameter carries the course's id here, and isFromCourse marks it as such. The
  // present resources go along so that the page can start from them.
  const pickResources = ofCourse((courseId) =>
    moves.goTo('CourseFileImport', {
      classroomId: courseId,
      isFromCourse: true,
      selectedResources: values.resources,
    }),
  )
  // Decides what the resources button does: at 0 it reads Select and opens the import page, above
  // 0 it reads Remove and empties the list in one press, without asking.
  const count = values.resources.length

  return (
    <Screen
      scroll
      title={isNew ? `Create ${word}` : 'Edit Info'}
      until={form.until}
      ground={colors.ground}
      footer={
        <>
          {isNew && <TermsLine what={classroom_small} isPlatform={enterpriseID === 'TAVRIN'} />}
          <Button title="Create" busy={saving.busy} onPress={() => saving.start()} />
        </>
      }
    >
      <View style={styles.card}>
        <FormField label="Name" placeholder={`${word} name`} max={60} {...form.field('name')} />
        {features.enableCollegeHierarchy && (
          <>
            <FormField label="Course Code" placeholder="Code" max={60} {...form.field('courseCode')} />
            {!isNew && (
              <>
                <FormField label="Credit" placeholder="Credit" keyboard="digits" {...form.field('credit')} />
                <Tick
                  label="Elective"
                  checked={!!values.elective}
                  onPress={() => form.set({ elective: !values.elective })}
                />
              </>
            )}
          </>
        )}
        {isNew && !selectedCourse && (
          <Field
            label={course}
            hint={`Select the ${course_small} for which you want to create the ${classroom_small}.`}
            message={messages.course}
          >
            <Button
              kind="outline"
              title={values.course?.name ?? `Select ${course}`}
              busy={courses.loading}
              onPress={() => setIsChoosing(true)}
            />
          </Field>
        )}
      </View>

      <View style={styles.card}>
        <Tick
          label="Limit Number of Students"
          checked={values.limited}
          onPress={() => form.set({ limited: !values.limited }, 'most')}
          note={`Select how many students want to join this ${classroom_small}.`}
        />
        {values.limited && (
          <FormField label="Maximum Students" placeholder="Enter" keyboard="digits" {...form.field('most')} />
        )}
      </View>

      <View style={styles.card}>
        <TutorPayment form={form} currencies={offered} what={classroom_small} />
      </View>

      {isNew && (
        <>
          <PickRow
            title="Add Tutors"
            note={`Add tutors to your ${classroom_small}. (optional)`}
            disabled={saving.busy}
            onPress={pickTutors}
          >
            <ChosenPeople
              title={`Selected Tutors (${values.tutors.length})`}
              people={values.tutors}
              disabled={saving.busy}
              onRemove={(gone) => form.set({ tutors: values.tutors.filter((one) => one !== gone) })}
            />
          </PickRow>
          <PickRow
            title="Add Students"
            note={`Add students to this ${classroom_small} from the selected ${course_small}. (optional)`}
            disabled={saving.busy}
            onPress={pickStudents}
          >
            <ChosenPeople
              title={`Selected Students (${values.students.length})`}
              people={values.students}
              disabled={saving.busy}
              onRemove={(gone) => form.set({ students: values.students.filter((one) => one !== gone) })}
            />
          </PickRow>
          <PickRow
            title="Add Resources"
            note={`Import resources to this ${classroom_small} from the selected ${course_small}.`}
            button={count ? 'Remove' : 'Select'}
            danger={count > 0}
            disabled={saving.busy}
            onPress={count ? () => form.set({ resources: [] }) : pickResources}
          >
            {count > 0 && (
              <Text style={text.small}>{count === 1 ? '1 Item is' : `${count} Items are`} selected</Text>
            )}
          </PickRow>
          <LessonPlanRow
            courseID={values.course?.id}
            value={values.lessonPlan}
            onChange={(lessonPlan) => form.set({ lessonPlan })}
            ofCourse={ofCourse}
            disabled={saving.busy}
          />
          {!features.disableLiveClassroom && (
            <View style={styles.card}>
              <Tick
                label="Use third-party online meeting applications for live classes."
                checked={!!values.outside}
                onPress={() => form.set({ outside: !values.outside })}
              />
            </View>
          )}
        </>
      )}
      <SelectCourse
        visible={isChoosing}
        courses={courses.data ?? []}
        onRequestClose={() => setIsChoosing(false)}
        onSelectCourse={(chosen) => {
          // Closing comes before the comparison, so choosing the course that is already set still
          // closes the chooser.
          setIsChoosing(false)
          // Choosing the same course again must stop here, or the reset below would throw away the
          // people, resources and lesson plan already picked for it.
          if (sameId(chosen.id, values.course?.id)) return
          // Nothing of another course comes along.
          form.set({ course: chosen, students: [], resources: [], tutors: [], lessonPlan: undefined })
        }}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
})
