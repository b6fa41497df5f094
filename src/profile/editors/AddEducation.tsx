/*
 * Lets the user fill in one attended school and stores it, or hands it on when the school itself
 * has to be made first. The pickers and PeriodFields write into one form, and saving turns its
 * values into the pending shape that saveEducation and the CreateCollege page share. An entry with
 * a known school is stored here, announced through tellEducation, and the page closes.
 */
import { getUserEducationApi } from '@/api/educationAndWork'
import { sameId } from '@/core/common/ids'
import { unsent } from '@/core/services/failure'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { pickValue } from '@/ui/form/pickValue'
import { useRecordForm } from '@/ui/form/useRecordForm'
import type { ScreenProps } from '@/ui/navigation/routes'
import { NonEditableField } from '@/ui/NonEditableField'
import { Screen } from '@/ui/Screen'
import { useMoves } from '@/ui/navigation/useMoves'
import { educationChecks, educationOf, educationParts, saveEducation, tellEducation } from './educationForm'
import { PeriodFields } from './PeriodFields'

/** Adds or changes a school that the user has attended. */
export function AddEducation({ route }: ScreenProps<'AddEducation'>) {
  const moves = useMoves()
  const { educationId } = route.params ?? {}
  // The presence of an id decides between changing and adding, and the same id later steers
  // saveEducation.
  const isEdit = educationId !== undefined
  // The entry is looked up in the user's whole list by its id; one that isn't there any more comes
  // out as null. A new entry has no key.
  const form = useRecordForm(
    isEdit ? ['education', educationId] : null,
    async () => (await getUserEducationApi()).find(({ id }) => sameId(id, educationId!)) ?? null,
    { read: educationOf, checks: educationChecks, together: educationParts },
  )
  const { school, course, board } = form.values
  const once = useMaker()
  const saving = useAction(
    () =>
      form.save((typed) => {
        // The tick is dropped here: an entry that still goes on is known from then on by its empty
        // tDate, which PeriodFields clears when the tick changes.
        const { fromDate: sDate, toDate: tDate, now: _, ...values } = typed
        const pending = { ...values, sDate, tDate, id: educationId }
        if (pending.schoolID) return saveEducation(pending, pending.schoolID, once)
        // Where a new school lies is asked on a page that takes this one's place.
        moves.replace('CreateCollege', { data: pending })
        // Ends the save without a stored entry, since the typed values have gone along to the next
        // page.
        throw unsent
      }),
    {
      saved: (stored) => tellEducation(stored, { id: educationId }),
      done: () => moves.close(),
    },
  )
  async function pickSchool() {
    const picked = await pickValue(moves, 'school')
    // Name and id are set together. A name that AutoComplete offers as new comes with id 0, which
    // sends the save to CreateCollege.
    if (picked) form.set({ school: picked.name, schoolID: picked.id })
  }
  // Keeps the name alone, as the entry stores its course as text; the board works the same way.
  async function pickCourse() {
    const picked = await pickValue(moves, 'course')
    if (picked) form.set({ course: picked.name })
  }
  async function pickBoard() {
    const picked = await pickValue(moves, 'university')
    if (picked) form.set({ board: picked.name })
  }
  return (
    <Screen
      title={isEdit ? 'Edit Education' : 'Add Education'}
      until={form.until}
      scroll
      footer={<Button title="Save" busy={saving.busy} onPress={() => saving.start()} />}
    >
      <NonEditableField
        label="School/College"
        placeholder="Select your school/college"
        value={school}
        message={form.messages.school}
        onPress={() => void pickSchool()}
      />
      <NonEditableField
        label="Course"
        placeholder="Select your course"
        value={course}
        message={form.messages.course}
        onPress={() => void pickCourse()}
      />
      <NonEditableField
        label="Board/University"
        placeholder="Select your board/university"
        value={board}
        message={form.messages.board}
        onPress={() => void pickBoard()}
      />
      <PeriodFields
        period={form.values}
        messages={form.messages}
        onChange={(change) => form.set(change)}
        nowText="I'm currently studying here."
      />
    </Screen>
  )
}
