/*
 * Lets the user pick a course for the student, or none, and collects the first fee plan where the
 * course needs one. Picking a course starts a load that ends in a course, a refusal text or a
 * failure, and the rendering and handOn both branch on these. A handOn that comes during the load
 * waits in a list until an effect wakes it, then runs again with the state of the latest render.
 */
import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { checkAlreadyMemberInCourseApi, checkStudentLimitInCourseApi } from '@/api/admission'
import { getCourseById, getCoursesCreatedByUserApi } from '@/api/courses'
import { ClassroomPackage, CourseTypes } from '@/core/common/enums'
import { asFailure } from '@/core/services/failure'
import { FirstPlan, type FirstPlanHandle } from '@/payments'
import type { Admission } from '@/records/admission'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { useLoad } from '@/ui/data/useLoad'
import { colors, space, text, touch } from '@/ui/design'
import { Field } from '@/ui/Field'
import { Loaded } from '@/ui/Loaded'
import { fullName } from '@/ui/people/PersonRow'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Touchable } from '@/ui/Touchable'
import { Card } from './Card'
import type { StepProps } from './step'

/** The course, or why the student can't join it. */
async function courseFor(courseId: Id, userId?: Id): Promise<CourseRecord | string> {
  // The checks run one after the other and the course is fetched last, so a full course costs one
  // request and no more.
  if ((await checkStudentLimitInCourseApi(courseId)).maximumReached) {
    return 'Maximum students reached in this course'
  }
  // Somebody new has no id yet and can't be a member, so the question is skipped for them.
  if (userId !== undefined && (await checkAlreadyMemberInCourseApi(courseId, userId)).courseMember) {
    return 'User is already a member of this course'
  }
  return getCourseById(courseId)
}

/**
 * Only a live course that isn't free asks for a plan; a recorded one has none, whatever its
 * package.
 */
const hasPlan = ({ courseType, paymentPlan }: CourseRecord) =>
  courseType === CourseTypes.LIVE && paymentPlan !== ClassroomPackage.FREE

/** The course that the student joins at the same time, if any, with the first fee plan. */
export function CourseDetails({ admission: { general }, ref }: StepProps) {
  const courses = useLoad(['coursesToAdmitTo'], getCoursesCreatedByUserApi)
  const [chosen, setChosen] = useState<Id>()
  const userId = general?.user?.id
  // The user id is part of the key because the answer depends on the student as well as on the
  // course. The assertion on the chosen id rests on the condition in `when`.
  const load = useLoad(['courseToAdmitTo', chosen, userId], () => courseFor(chosen!, userId), {
    when: chosen !== undefined,
    fresh: true,
  })
  const plan = useRef<FirstPlanHandle>(null)
  // Kept here and not in the plan: the plan is keyed by course and mounts anew for another one,
  // while these dates stay.
  const [dates, setDates] = useState({ start: '', end: '' })
  // Null becomes undefined here, since typeof null is 'object' and would pass for a course below.
  const found = load.data ?? undefined
  const refusal = typeof found === 'string' ? found : undefined
  const course = typeof found === 'object' ? found : undefined
  const { loading, failed } = load
  // Holds the resolver of each handOn that waits for the load.
  const waiting = useRef<(() => void)[]>([])
  useEffect(() => {
    // Taking all entries out while reading them makes sure that each waiter is woken once.
    if (!loading) waiting.current.splice(0).forEach((goOn) => goOn())
  }, [loading])

  // Null means that the step can't be left yet; an object holds what it adds to the admission.
  async function handOn(): Promise<Admission | null> {
    // The key is there on purpose: spread over an earlier admission, it clears a course that was
    // chosen before.
    if (chosen === undefined) return { course: undefined }
    if (loading) {
      // Only the course itself tells whether a plan is needed.
      await new Promise<void>((goOn) => waiting.current.push(goOn))
      // This call still sees the values of its own render, where loading is true, so it has to go
      // on in the latest handOn. If another load has begun meanwhile, that one waits again.
      return newest.current()
    }
    if (refusal) return null
    // With no load running, no refusal and no course, the load didn't deliver, and that is thrown
    // so that it isn't taken for a refused step.
    if (!course) throw asFailure(failed)
    const details = { selectedCourseId: course.id, courseType: course.courseType }
    if (!hasPlan(course)) return { course: details }
    // A plan that isn't mounted gives undefined and ends in null, just like one that fails its
    // check.
    const first = plan.current?.check()
    return first ? { course: { ...details, plan: first } } : null
  }
  const newest = useRef(handOn)
  // Layout effects run before the passive effect that wakes the waiters, so these find the handOn
  // of the render in which loading ended.
  useLayoutEffect(() => {
    newest.current = handOn
  })
  useImperativeHandle(ref, () => ({ handOn }))
  return (
    <Card title="Course Details">
      <Loaded load={courses}>
        {(all) =>
          all.length > 0 && (
            <View>
              <Field label="Course" message={refusal}>
                <RNPicker title="Select Course" value={chosen} onValueChange={setChosen}>
                  {all.map(({ id, name = '' }) => (
                    <RNPickerItem key={id} label={name} value={id as Id | undefined} />
                  ))}
                </RNPicker>
              </Field>
              {chosen !== undefined && (
                <Touchable style={styles.clear} onPress={() => setChosen(undefined)}>
                  <Text style={styles.red}>Clear</Text>
                </Touchable>
              )}
            </View>
          )
        }
      </Loaded>
      {chosen !== undefined && !refusal && (
        <Loaded load={{ ...load, data: course }}>
          {(one) =>
            hasPlan(one) && (
              <View style={styles.plan}>
                <FirstPlan
                  key={one.id}
                  ref={plan}
                  course={one}
                  student={fullName(general ?? {})}
                  dates={dates}
                  onDates={setDates}
                />
              </View>
            )
          }
        </Loaded>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  plan: { gap: space.l },
  clear: { alignSelf: 'flex-end', minHeight: touch, justifyContent: 'center', paddingLeft: space.l },
  red: { ...text.link, color: colors.danger },
})
