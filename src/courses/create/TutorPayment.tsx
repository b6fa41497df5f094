/*
 * Renders the part of a classroom form that sets up the tutors' payment report: a tick, and with
 * it the duration, the number of classes and the amount with its currency. It keeps no state of
 * its own: values and messages are read from `form`, and changes go back through `form.set` or the
 * props of `form.field`. While the tick is off the inputs aren't rendered, and classroomChecks
 * skips their checks by the same `reported` flag.
 */
import { Text } from 'react-native'
import { text } from '@/ui/design'
import { Field } from '@/ui/Field'
import type { FormParts } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Pair } from '@/ui/Pair'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Tick } from '@/ui/Tick'
import type { ClassroomValues } from './classroomForm'

interface Props {
  form: FormParts<ClassroomValues>
  /**
   * An empty list leaves the currency picker without items. Codes serve as the items' keys, so
   * they must not repeat.
   */
  currencies: readonly string[]
  what: string
}

/** What the tutors of a classroom are paid for their live classes. */
export function TutorPayment({ form, currencies, what }: Props) {
  // Flipping `reported`, either way, empties duration and payment, while classes, durationType and
  // currency stay. changedClassroomBody relies on it: it sends a payment even without a report, so
  // unticking has to empty the field.
  const { reported, duration, durationType, payment, currency } = form.values
  // Duration and payment share a Field with a picker, so their messages go to that Field. A
  // missing currency is therefore told under `payment`.
  const { messages } = form
  return (
    <>
      <Tick
        label="Enable Tutor Payment Report"
        checked={reported}
        onPress={() => form.set({ reported: !reported, duration: '', payment: '' }, 'classes')}
        note={`By enabling this option you will get a monthly payment reports of tutors in this ${what} based on their live class attendance.`}
      />
      {reported && (
        <>
          <Text style={text.note}>
            Please note that you have to create schedules for tutors to track them for payment reports.
          </Text>
          <Field label="Duration" hint="How long do you take the live class." message={messages.duration}>
            <Pair>
              <FormField
                placeholder="Enter Duration"
                keyboard="digits"
                max={2}
                value={duration}
                onChange={(typed) => form.set({ duration: typed })}
              />
              <RNPicker
                title="Duration"
                value={durationType}
                onValueChange={(type) => form.set({ durationType: type }, 'duration')}
              >
                <RNPickerItem label="Hour" value="Hour" />
                <RNPickerItem label="Minute" value="Minute" />
              </RNPicker>
            </Pair>
          </Field>
          <FormField
            label="Maximum Classes"
            hint="Maximum number of classes per month."
            placeholder="0"
            keyboard="digits"
            max={3}
            {...form.field('classes')}
          />
          <Field label="Tutor Payment" hint="Tutor payment per each class." message={messages.payment}>
            <Pair>
              <FormField
                placeholder="Enter Amount"
                keyboard="digits"
                value={payment}
                onChange={(typed) => form.set({ payment: typed })}
              />
              <RNPicker
                title="Currency"
                value={currency}
                onValueChange={(code) => form.set({ currency: code }, 'payment')}
              >
                {currencies.map((code) => (
                  <RNPickerItem key={code} label={code} value={code} />
                ))}
              </RNPicker>
            </Pair>
          </Field>
        </>
      )}
    </>
  )
}
