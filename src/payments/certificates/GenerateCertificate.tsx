import { parseISO } from 'date-fns/parseISO'
import { useRef } from 'react'
import { View, type TextInput } from 'react-native'
import { generateCertificateApi, getStudentCertificateForAdminApi } from '@/api/certificates'
import { somethingWrong } from '@/core/services/failure'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { atNoon } from '@/core/common/times'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { DateField } from '@/ui/dates/DateField'
import { Field } from '@/ui/Field'
import { required } from '@/ui/form/patterns'
import { useForm, type Check } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Pair } from '@/ui/Pair'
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
export function GenerateCertificate({ route }: ScreenProps<'GenerateCertificate'>) {
  const moves = useMoves()
  const { subscriber, courseId, courseName } = route.params
  const ask = useAsk()
  const lastName = useRef<TextInput>(null)
  const course = useRef<TextInput>(null)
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
  const once = useMaker()
  const making = useAction(
    ({ firstName, grade, ...values }: Values) =>
      once(
        generateCertificateApi(courseId, subscriber.id!, {
          courseName: values.course,
          startDate: values.dated ? moment(values.from) : null,
          endDate: values.dated ? moment(values.to) : null,
          grade: values.graded ? grade : null,
          gradeExist: values.graded,
          studentFirstName: firstName,
          studentLastName: values.lastName,
          template: 0,
          timePeriodExist: values.dated,
        }),
        {
          list: () => getStudentCertificateForAdminApi(courseId, subscriber.id!),
          find: ([made]) => made,
        },
      ),
    {
      good: (reply) => !!reply?.id,
      failed: somethingWrong,
      saved: (certificate) =>
        ClassroomPageObservables.triggerCourseCertificateObserver({
          certificate: certificate!,
          delete: false,
        }),
      done: () => moves.close(),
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
      <FormField
        label="First Name *"
        placeholder="First name"
        max={60}
        {...form.field('firstName')}
        onNext={() => lastName.current?.focus()}
      />
      <FormField
        ref={lastName}
        label="Last Name"
        placeholder="Last name"
        max={60}
        {...form.field('lastName')}
        onNext={() => course.current?.focus()}
      />
      <FormField ref={course} label="Course Name *" placeholder="Course name" {...form.field('course')} />
      <View>
        <Tick label="Time Period" checked={dated} onPress={() => form.set({ dated: !dated }, 'dates')} />
        {dated && (
          <Field message={form.messages.dates}>
            <Pair>
              <DateField
                pattern="dd MMMM yyyy"
                label="Start Date"
                placeholder="Select"
                value={from}
                latest={to ? parseISO(to) : undefined}
                onChange={(day) => form.set({ from: day }, 'dates')}
              />
              <DateField
                pattern="dd MMMM yyyy"
                label="End Date"
                placeholder="Select"
                value={to}
                earliest={from ? parseISO(from) : undefined}
                onChange={(day) => form.set({ to: day }, 'dates')}
              />
            </Pair>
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
