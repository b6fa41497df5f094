import { parseISO } from 'date-fns/parseISO'
import { StyleSheet, View } from 'react-native'
import { generateCertificateApi } from '@/api/certificates'
import { somethingWrong } from '@/core/services/failure'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { atNoon } from '@/core/common/times'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { DateField } from '@/ui/dates/DateField'
import { space } from '@/ui/design'
import { Field } from '@/ui/Field'
import { required } from '@/ui/form/patterns'
import { useForm, type Check } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Tick } from '@/ui/Tick'

interface Values {
  firstName: string
  lastName: string
  course: string
  dated: boolean
  from: string
  to: string
  graded: boolean
  grade: string
}

const checks: Check<Values>[] = [
  {
    test: ({ firstName, course }) =>
      required({ firstName, course }, { firstName: 'First name required', course: 'Course name required' }),
  },
  {
    when: ({ dated }) => dated,
    test: ({ from, to }) => (from && to ? null : { dates: `${from ? 'End' : 'Start'} date required` }),
  },
  { when: ({ graded }) => graded, test: ({ grade }) => (grade ? null : { grade: 'Grade required' }) },
]

// Noon is the same day wherever the certificate is written.
const moment = (day: string) => atNoon(parseISO(day)).toISOString()

/** Asks for a certificate of a course for one of its students. */
export function GenerateCertificate({ navigation, route }: ScreenProps<'GenerateCertificate'>) {
  const { subscriber, courseId, courseName } = route.params
  const ask = useAsk()
  const form = useForm<Values>(
    {
      firstName: subscriber.firstName ?? '',
      lastName: subscriber.lastName ?? '',
      course: courseName,
      dated: false,
      from: '',
      to: '',
      graded: false,
      grade: '',
    },
    checks,
  )
  const { dated, from, to, graded } = form.values
  const making = useAction(
    ({ firstName, lastName, course, grade, ...values }: Values) =>
      generateCertificateApi(courseId, subscriber.id!, {
        courseName: course,
        startDate: values.dated ? moment(values.from) : null,
        endDate: values.dated ? moment(values.to) : null,
        grade: values.graded ? grade : null,
        gradeExist: values.graded,
        studentFirstName: firstName,
        studentLastName: lastName,
        template: 0,
        timePeriodExist: values.dated,
      }),
    {
      good: (reply) => !!reply?.id,
      failed: somethingWrong,
      saved: (certificate) =>
        ClassroomPageObservables.triggerCourseCertificateObserver({
          certificate: certificate!,
          delete: false,
        }),
      done: () => closePage(navigation, route.key),
    },
  )
  async function generate() {
    const values = form.check()
    if (!values) return
    const yes = await ask({
      title: 'Generate Certificate',
      text: 'Are you sure you want to generate this certificate?',
      icon: 'ribbon-outline',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) making.start(values)
  }
  return (
    <Screen
      scroll
      title="Generate Certificate"
      footer={<Button title="Generate" busy={making.busy} onPress={() => void generate()} />}
    >
      <FormField label="First Name *" placeholder="First name" max={60} {...form.field('firstName')} />
      <FormField label="Last Name" placeholder="Last name" max={60} {...form.field('lastName')} />
      <FormField label="Course Name *" placeholder="Course name" {...form.field('course')} />
      <View>
        <Tick label="Time Period" checked={dated} onPress={() => form.set({ dated: !dated }, 'dates')} />
        {dated && (
          <Field message={form.messages.dates}>
            <View style={styles.row}>
              <View style={styles.half}>
                <DateField
                  pattern="dd MMMM yyyy"
                  label="Start Date"
                  placeholder="Select"
                  value={from}
                  latest={to ? parseISO(to) : undefined}
                  onChange={(day) => form.set({ from: day }, 'dates')}
                />
              </View>
              <View style={styles.half}>
                <DateField
                  pattern="dd MMMM yyyy"
                  label="End Date"
                  placeholder="Select"
                  value={to}
                  earliest={from ? parseISO(from) : undefined}
                  onChange={(day) => form.set({ to: day }, 'dates')}
                />
              </View>
            </View>
          </Field>
        )}
      </View>
      <View>
        <Tick label="Grade" checked={graded} onPress={() => form.set({ graded: !graded }, 'grade')} />
        {graded && <FormField placeholder="Grade" autoCapitalize="characters" {...form.field('grade')} />}
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
})
