/*
 * Draws the choice of a plan for a course and, unless it is free, of how the fee is paid. A live
 * course and one that is not live get different plans and different payment modes, from pickers
 * for the first and from two radio ticks for the second. Choices are written to the form together
 * with the values they make outdated, and the locks passed in decide which controls can still be
 * used. The number of months is asked for only with custom payment.
 */
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPackage, ClassroomPaymentType } from '@/core/common/enums'
import { useInstitution, useWords } from '@/core/user/me'
import { colors, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { FormField } from '@/ui/FormField'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Tick } from '@/ui/Tick'
import type { CourseForm } from './AboutSection'
import { isFree, isLive } from './courseFees'
import { lacksGateway, type Locks } from './locks'

/**
 * An entry without a recorded label is not offered for a course that is not live. Such a course
 * therefore lists Paid and Free, while a live one lists all three under their live labels. The
 * filter on recorded is also what makes the non-null assertion on that label hold when the items
 * are drawn.
 */
const plans = [
  { value: ClassroomPackage.PAID as number, live: 'Paid-Single Plan', recorded: 'Paid' },
  { value: ClassroomPackage.MULTIPLAN as number, live: 'Paid-Multi Plan' },
  { value: ClassroomPackage.FREE as number, live: 'Free', recorded: 'Free' },
]

/** Whether a course costs something, and how often it is paid. */
export function PlanSection({ form, locks }: { form: CourseForm; locks: Locks }) {
  const institution = useInstitution()
  const { values } = form
  // A new plan empties the fee and sets hideFee again, to true for a free course and to false for
  // the others, so an earlier choice to hide the fee is lost. A live course also has its
  // categories switched off. The mode and the months are left as they were, which is why the
  // fields for them check isFree as well.
  const { plan, mode } = values
  const { course, course_small, courses_small } = useWords()
  const live = isLive(values)
  // Both the picker and the radio ticks go through this. Months return to '1' with every choice of
  // a mode, so a number typed for custom payment, say 6, does not carry over to another mode or
  // back again.
  const setMode = (next: number) => form.set({ mode: next, months: '1' })
  return (
    <>
      <Field label="Choose a Plan">
        <RNPicker
          title="Plans"
          value={plan}
          enabled={!locks.plan}
          onValueChange={(next) =>
            form.set(
              {
                plan: next,
                fee: '',
                hideFee: next === ClassroomPackage.FREE,
                ...(live && { hasCategories: false }),
              },
              'fee',
            )
          }
        >
          {plans
            .filter(({ recorded }) => live || recorded)
            .map((one) => (
              <RNPickerItem key={one.value} label={live ? one.live : one.recorded!} value={one.value} />
            ))}
        </RNPicker>
      </Field>
      {institution.enterpriseID === 'TAVRIN' && (
        <Text style={text.small}>
          Tavrin will collect tuition fees from students, deposit directly to teacher’s account after
          deducting 7% service charges.
        </Text>
      )}
      {lacksGateway(values) && (
        <Text style={styles.refusal}>
          Please integrate a payment gateway to your software before creating paid {courses_small}. Please
          contact your software provider for more informations.
        </Text>
      )}
      {!isFree(values) && (
        <Field
          label="Payment Mode"
          hint={`Select the mode in which you want to receive fees from students. You can't edit payment plan and mode once ${course_small} is paid.`}
        >
          {live ? (
            <RNPicker title="Payment Mode" value={mode} enabled={!locks.mode} onValueChange={setMode}>
              <RNPickerItem label="Monthly" value={ClassroomPaymentType.MONTHLY as number} />
              <RNPickerItem label="One Time" value={ClassroomPaymentType.ONE_TIME as number} />
              <RNPickerItem label="Custom Payment" value={ClassroomPaymentType.CUSTOM_PAYMENT as number} />
            </RNPicker>
          ) : (
            <View style={styles.row}>
              <Tick
                radio
                label={`Entire ${course}`}
                checked={mode === ClassroomPaymentType.ENTIRE_COURSE}
                disabled={locks.wholeCourse}
                onPress={() => setMode(ClassroomPaymentType.ENTIRE_COURSE)}
              />
              <Tick
                radio
                label="Module Wise"
                checked={mode === ClassroomPaymentType.MODULE_WISE}
                disabled={locks.moduleWise}
                onPress={() => setMode(ClassroomPaymentType.MODULE_WISE)}
              />
            </View>
          )}
        </Field>
      )}
      {!isFree(values) && mode === ClassroomPaymentType.CUSTOM_PAYMENT && (
        <FormField
          label="Number of Months"
          hint="Enter the fee collection intervel."
          placeholder="Number of months"
          keyboard="digits"
          disabled={locks.months}
          {...form.field('months')}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  refusal: { ...text.small, color: colors.danger },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xl },
})
