/*
 * Shows the questions and answers of a course and swaps the list for a form while one is being
 * added. The loaded list is the single source for what is drawn: creating and deleting go to the
 * server first and then change that list in place. The form's values and the selected entry are
 * held here, so they outlast the switch between list and form.
 */
import { mayInCourse } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { createCourseFaqApi, deleteCourseFaqApi, getCourseFaqApi } from '@/api/coursePage'
import { useRecord } from '@/core/kept/cache'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { useAsk, toDelete } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { merged } from '@/ui/data/useMerge'
import { useLoad } from '@/ui/data/useLoad'
import { colors } from '@/ui/design'
import { required } from '@/ui/form/patterns'
import { useForm } from '@/ui/form/useForm'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { Screen } from '@/ui/Screen'
import { FaqForm, type FaqValues } from './FaqForm'
import { FaqList } from './FaqList'

const empty: FaqValues = { question: '', answer: '' }
const checks = [
  { test: (values: FaqValues) => required(values, { question: 'Enter question', answer: 'Enter answer' }) },
]

/** The questions that are often asked about a course, for those who answer them. */
export function FAQ({ route }: ScreenProps<'FAQ'>) {
  const { courseId } = route.params
  const course = useRecord('course', courseId)
  // Selecting an entry for deletion and the footer button hang on this right. Until the course
  // record is there the role is undefined.
  const isAdmin = mayInCourse(course?.role, 'administer')
  const ask = useAsk()
  const load = useLoad(['courseFaq', courseId], () => getCourseFaqApi(courseId))
  const [isAdding, setIsAdding] = useState(false)
  const [selected, setSelected] = useState<Id>()
  const form = useForm(empty, checks)
  // While the form is open, the guard is given a way to close it, so leaving can first lead back
  // to the list.
  useLeaveGuard(isAdding, () => setIsAdding(false), { isWork: false })

  const once = useMaker()
  const creation = useAction(
    (typed: FaqValues) =>
      once(createCourseFaqApi(courseId, typed), {
        list: () => getCourseFaqApi(courseId),
        // A created entry is recognised by its exact question, so the text must be compared as it
        // was sent.
        find: (made) => made.find(({ question }) => question === typed.question),
      }),
    {
      saved: (entry) =>
        load.change((old) => [...merged(old, entry, false, ({ id }) => id, { unknown: 'end' })]),
      // The form is emptied only after success; a failed request leaves the typed words in place
      // for another try.
      done() {
        form.set(empty)
        setIsAdding(false)
      },
    },
  )
  const deletion = useAction((id: Id) => deleteCourseFaqApi(courseId, id), {
    said: 'Deleted successfully',
    saved(_reply, id) {
      load.change((old) => old.filter((entry) => !sameId(entry.id, id)))
      // A selection left on a deleted entry would swallow the next tap, since FaqList uses that
      // tap to end the selection.
      setSelected(undefined)
    },
  })
  async function remove(id: Id) {
    const yes = await ask(toDelete('Delete', 'Are you sure you want to delete this FAQ ?'))
    if (yes) deletion.start(id)
  }
  function submit() {
    // check gives nothing back when a field is missing, and then no request is sent.
    const entry = form.check()
    if (entry) creation.start(entry)
  }
  const add = () => setIsAdding(true)
  return (
    <Screen
      scroll
      title={course?.name ?? ''}
      footer={!isAdding && isAdmin && !!load.data?.length && <Button title="Add New FAQ" onPress={add} />}
    >
      <Text style={styles.heading}>Frequently Asked{'\n'}Questions</Text>
      {isAdding ? (
        <FaqForm
          form={form}
          busy={creation.busy}
          onSubmit={submit}
          onCancel={() => {
            // Cancelling drops both the typed words and what the maker remembers, so the next
            // entry starts afresh.
            form.set(empty)
            once.forget()
            setIsAdding(false)
          }}
        />
      ) : (
        <Loaded load={load}>
          {(faqs) => (
            <FaqList
              faqs={faqs}
              selected={selected}
              onSelect={isAdmin ? setSelected : undefined}
              onDelete={(id) => void remove(id)}
              onAdd={add}
            />
          )}
        </Loaded>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  heading: { fontSize: 25, lineHeight: 32, fontWeight: 'bold', color: colors.ink },
})
