/*
 * Collects a title, a text and a privacy level for a note about a student, and sends it once the
 * form is valid and the user has confirmed. A form check comes first, then the question, then the
 * action that sends. A saved note goes to the parent through onAdded, and onClose takes the form
 * away. Leaving by going back runs through a guard that protects typed text and a note still being
 * sent.
 */
import { useRef } from 'react'
import type { TextInput } from 'react-native'
import { addNoteApi, getStudentNotesApi } from '@/api/studentNotes'
import type { Id } from '@/records/common'
import type { NoteRecord } from '@/records/profile'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { Field } from '@/ui/Field'
import { required } from '@/ui/form/patterns'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { confirmLoss } from '@/ui/navigation/useUnsavedWork'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { NotePrivacy, notePrivacyText } from './notePrivacy'

interface Note {
  title: string
  message: string
  privacy: number
}

/**
 * Both texts must be filled in; privacy needs no check, as it starts with a valid choice.
 */
const checks = [
  { test: (note: Note) => required(note, { title: 'Title required', message: 'Enter your note' }) },
]

interface Props {
  userId: Id
  /** Runs also when the page has been left meanwhile. */
  onAdded(note: NoteRecord): void
  onClose(): void
}

/** Writes a note about a student, in place of the list. */
export function AddNotes({ userId, onAdded, onClose }: Props) {
  // Lets the title field hand the focus on to the note field.
  const text = useRef<TextInput>(null)
  const ask = useAsk()
  const form = useForm<Note>({ title: '', message: '', privacy: NotePrivacy.ALL }, checks)
  const once = useMaker()
  // The maker also gets a way to find the note on the server: the first 20 of the student's notes,
  // as staff see them, searched for the same title and text.
  const adding = useAction(
    (note: Note) =>
      once(addNoteApi(userId, note), {
        list: () => getStudentNotesApi(userId, 0, 20, false),
        find: (made) => made.find(({ title, message }) => title === note.title && message === note.message),
      }),
    { saved: onAdded, done: onClose },
  )
  // Going back leads to the notes first, and nowhere while the note is under way: it would be written twice.
  const leave = async () => {
    // An untouched form closes without a question; a changed privacy alone does not count as work.
    // While sending, the first test fails, so neither the question nor the closing happens.
    const { title, message } = form.current()
    if (!adding.busy && ((!title && !message) || (await confirmLoss()))) onClose()
  }
  // The guard stays on for as long as the form is shown, since leave itself decides whether to
  // close.
  useLeaveGuard(true, () => void leave(), { isWork: false })
  async function submit() {
    // Without a valid note there is nothing to confirm, so the question is not asked.
    const note = form.check()
    if (!note) return
    const yes = await ask({
      title: 'Add Note',
      text: 'Are you sure you want to submit this note?',
      icon: 'document-text-outline',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) adding.start(note)
  }
  return (
    <Screen scroll footer={<Button title="Submit" busy={adding.busy} onPress={() => void submit()} />}>
      <FormField
        label="Title *"
        placeholder="Enter title"
        autoCapitalize="sentences"
        returnKeyType="done"
        {...form.field('title')}
        onNext={() => text.current?.focus()}
      />
      <FormField
        ref={text}
        label="Note *"
        placeholder="Write something here.."
        autoCapitalize="sentences"
        lines={5}
        {...form.field('message')}
      />
      <Field label="Privacy">
        <RNPicker
          title="Privacy"
          value={form.values.privacy}
          onValueChange={(privacy) => form.set({ privacy })}
        >
          {[NotePrivacy.ALL, NotePrivacy.ADDMIN_ONLY].map((privacy) => (
            <RNPickerItem key={privacy} label={notePrivacyText(privacy)} value={privacy as number} />
          ))}
        </RNPicker>
      </Field>
    </Screen>
  )
}
