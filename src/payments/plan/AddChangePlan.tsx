/*
 * Adds or changes the fee plan of one student in a course. The form reads the course and the
 * student together, turns them into values with planValues, and is then shared by the cards for
 * dates, fee, categories and access, which write straight into it. Saving sends the values through
 * planBody to changeStudentPlanApi, publishes the stored plan on the subscriber observable and
 * closes the screen. The same observable brings changes made elsewhere into the open form.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { changeStudentPlanApi } from '@/api/feeCollection'
import { getCourseById } from '@/api/courses'
import { loadCourseSubscribersApi, searchCourseSubscribersApi } from '@/api/courseStudents'
import { FeeDiscountTypes } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { showToast } from '@/core/common/toast'
import { useObservable } from '@/core/hubs/hub'
import { somethingWrong } from '@/core/services/failure'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { StudentHead } from '@/payments/StudentHead'
import { timeZone } from '@/platform/locale'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { useRecordForm } from '@/ui/form/useRecordForm'
import { FormField } from '@/ui/FormField'
import type { Id } from '@/records/common'
import type { CourseSubscriberRecord } from '@/records/course'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Pair } from '@/ui/Pair'
import { useMoves } from '@/ui/navigation/useMoves'
import { fullName } from '@/ui/people/PersonRow'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { Tick } from '@/ui/Tick'
import { DisableAccess } from './DisableAccess'
import { FromMonth } from './FromMonth'
import { PlanCategories } from './PlanCategories'
import { PlanDates } from './PlanDates'
import { PlanFee } from './PlanFee'
import { tuitionFee } from './planFee'
import { planBody, planChecks, planParts, planValues } from './planForm'

/** No request brings a single student. */
async function readStudent(courseId: Id, { id, firstName }: CourseSubscriberRecord) {
  // A search by first name can bring several people, so the id decides who is meant.
  const isThis = (student: CourseSubscriberRecord) => sameId(student.id, id)
  // No address takes a name like "."
  const namesakes = await searchCourseSubscribersApi(courseId, firstName ?? '', 0, 50).catch(() => undefined)
  // The course's list is loaded only when the search failed or did not contain the id. A failed
  // search is swallowed above, but a failure here rejects the whole read. If the list lacks the id
  // too, the result is undefined.
  return (
    namesakes?.body.find(isThis) ?? (await loadCourseSubscribersApi(courseId, 0, 1000, -1)).body.find(isThis)
  )
}

/** Gives a student of a course a fee plan, or changes it. */
export function AddChangePlan({ route }: ScreenProps<'AddChangePlan'>) {
  const moves = useMoves()
  const { courseId, isForEdit } = route.params
  // Fixed at the first render, so the starting values, the date limits and the years on offer
  // count from one moment however often the screen renders.
  const [now] = useState(() => new Date())
  const student = route.params.subscriber
  const form = useRecordForm(
    ['studentPlan', courseId, student.id],
    async () => {
      const [course, subscriber] = await Promise.all([
        getCourseById(courseId),
        readStudent(courseId, student),
      ])
      // A student found in neither place gives null rather than a record with the course alone,
      // since a plan needs somebody to belong to.
      return subscriber ? { course, subscriber } : null
    },
    {
      // held may be missing. Then a course with nothing but its id and no plan takes its place, so
      // planValues has to cope with a course that lacks currency, fee and packages.
      read: (held) => planValues(held?.course ?? { id: courseId }, held?.subscriber.plan, now),
      checks: planChecks,
      together: planParts,
    },
  )
  useObservable(
    ClassroomPageObservables.getCourseSubscriberObservable,
    ({ courseID, user, delete: gone }) => {
      // Both ids have to match: news of another student, or of this one in another course, must
      // not reach this form.
      if (!sameId(courseID, courseId) || !sameId(user.id, student.id)) return
      if (gone) {
        showToast('Student not found')
        return moves.close()
      }
      // The news is laid over the student already held, so fields it leaves out stay as they were,
      // while those it carries win, the plan included.
      form.change((held) => ({ ...held, subscriber: { ...held.subscriber, ...user } }))
    },
  )
  const { values, messages, record } = form
  // Before the record is there, the course id and the subscriber from the route stand in, so the
  // code below can read course, plan and role without checking for a record.
  const { course, subscriber } = record ?? { course: { id: courseId }, subscriber: student }
  const { plan } = subscriber
  // Five years from the present one, as text because the pickers hold the year as a string: opened
  // in 2030, the list runs from 2030 to 2034.
  const years = Array.from({ length: 5 }, (_, at) => String(now.getFullYear() + at))

  // planBody gets the moment of saving instead of now, which may be hours old on a screen left
  // open.
  const saving = useAction(
    () => form.save((plan) => changeStudentPlanApi(course.id, subscriber.id, planBody(plan, new Date()))),
    {
      // A reply counts as good only if it carries a planStart, so an empty reply does not pass for
      // a stored plan.
      good: (reply) => !!reply?.planStart,
      failed: somethingWrong,
      // Sends out the whole student with just the plan replaced by the one the server returned.
      // The handler above matches these ids as well, so this form is among the listeners.
      saved: (stored) =>
        ClassroomPageObservables.triggerCourseSubscriberObservable({
          delete: false,
          courseID: course.id,
          user: { ...subscriber, plan: stored },
        }),
      done: () => moves.close(),
    },
  )

  // Unticking the discount or the extra fee changes the flag alone: what was typed stays in the
  // values and is back when the tick returns. Picking another discount type does empty the
  // discount, because 10 percent is not an amount of 10. Spaces are taken out of a discount as it
  // is typed, so "1 0" becomes "10". FromMonth reports just the half that changed, hence the
  // defaults that fill in the present month or year.
  return (
    <Screen
      scroll
      title={isForEdit ? 'Change Plan' : 'Add Plan'}
      until={form.until}
      ground={colors.ground}
      footer={
        <Button
          title={isForEdit ? 'Update Plan' : 'Save Plan'}
          busy={saving.busy}
          onPress={() => saving.start()}
        />
      }
    >
      <StudentHead student={subscriber} role={course.role} />
      <View>
        <Text style={text.small}>Your Timezone : {timeZone()}</Text>
        <Text style={styles.warning}>
          Please verify that your device timezone is correct before {plan ? 'changing' : 'adding'} plan.
        </Text>
      </View>

      {!!plan?.otherFeeCategories?.length && <Text style={text.heading}>Tuition Fee</Text>}
      <View style={styles.card}>
        <PlanDates form={form} plan={plan} now={now} />
      </View>

      <View style={styles.card}>
        <PlanFee form={form} course={course} plan={plan} feeOf={tuitionFee} isForEdit={isForEdit} />
      </View>

      <View style={styles.card}>
        <Tick
          label="Discount"
          checked={values.discounted}
          onPress={() => form.set({ discounted: !values.discounted }, 'discount', 'discountCycles')}
          note="Add discount to the current plan"
        />
        {values.discounted && (
          <>
            <Field message={messages.discount}>
              <Pair>
                <FormField
                  label="Discount"
                  placeholder="Enter discount"
                  keyboard="decimal"
                  value={values.discount}
                  onChange={(discount) => form.set({ discount: discount.replace(/\s/g, '') })}
                />
                <Field label="Type">
                  <RNPicker
                    title="Discount Type"
                    value={values.discountType}
                    onValueChange={(discountType) => form.set({ discountType, discount: '' })}
                  >
                    <RNPickerItem label="Percentage" value={FeeDiscountTypes.PERCENTAGE as number} />
                    <RNPickerItem label="Amount" value={FeeDiscountTypes.AMOUNT as number} />
                  </RNPicker>
                </Field>
              </Pair>
            </Field>
            <FromMonth
              hint="Select the start month and year for which you want to offer discounts."
              month={values.discountMonth}
              year={values.discountYear}
              years={years}
              onChange={({ month = values.discountMonth, year = values.discountYear }) =>
                form.set({ discountMonth: month, discountYear: year })
              }
            />
            <FormField
              label="Number of cycles"
              hint="How many months"
              placeholder="Enter no. of months"
              keyboard="digits"
              {...form.field('discountCycles')}
            />
          </>
        )}
      </View>

      {values.categories.length > 0 && (
        <View style={styles.card}>
          <PlanCategories form={form} course={course} student={fullName(subscriber)} />
        </View>
      )}

      <View style={styles.card}>
        <Tick
          label="Extra Fee"
          checked={values.charged}
          onPress={() => form.set({ charged: !values.charged }, 'extraFee')}
          note="Add extra fees to the current plan (Discounts will not apply)"
        />
        {values.charged && (
          <>
            <FormField
              label="Description"
              placeholder="Enter description"
              max={50}
              {...form.field('extraText')}
            />
            <FormField
              label="Extra fee"
              hint={`Enter extra fee in ${values.currency}`}
              placeholder="Extra fee"
              keyboard="digits"
              {...form.field('extraFee')}
            />
            <FormField
              label="Number of cycles"
              hint="How many months"
              placeholder="Enter no. of months"
              keyboard="digits"
              value={values.extraCycles}
              onChange={(extraCycles) => form.set({ extraCycles }, 'extraFee')}
            />
            <FromMonth
              hint="Select from what month and year you want to start getting extra fees"
              month={values.extraMonth}
              year={values.extraYear}
              years={years}
              onChange={({ month = values.extraMonth, year = values.extraYear }) =>
                form.set({ extraMonth: month, extraYear: year })
              }
            />
          </>
        )}
      </View>

      <View style={styles.card}>
        <DisableAccess values={values} messages={messages} set={form.set} today={now} />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  warning: { ...text.small, color: colors.danger },
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
})
