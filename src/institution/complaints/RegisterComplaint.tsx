/*
 * Collects a place, a subject and a message with files, and registers them as a new complaint. The
 * shared form draws the message and the files, while the picker and the subject are handed to it
 * as children. Submitting checks both texts first, then sends through sendText and the upload; the
 * complaint that comes back is announced for the user's own list, and the screen closes.
 */
import { useState } from 'react'
import { getAllComplaintsSubscriberApi, getMessageApi, newComplaintAddress } from '@/api/complaints'
import { getOrgsAndEnterprisesToAnnounceLeaveApi } from '@/api/leave'
import { enterpriseId } from '@/api/queries'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { Id, PickedFileRecord } from '@/records/common'
import type { ComplaintRecord } from '@/records/complaint'
import { useLoad } from '@/ui/data/useLoad'
import { useMaker } from '@/ui/data/useMaker'
import { useSentText } from '@/ui/data/useSentText'
import { Field } from '@/ui/Field'
import { fileFields } from '@/ui/files/fileFields'
import { useUpload } from '@/ui/files/useUpload'
import { FormField } from '@/ui/FormField'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { ComplaintForm } from './ComplaintForm'

/**
 * Text made of spaces alone counts as missing. An empty result means that the field is in order.
 */
const missing = (typed: string, message: string) => (typed.trim() ? '' : message)

/**
 * Gives sendText the texts already stored. The complaints are loaded for their ids, then each
 * thread for its messages: three threads with 1, 2 and 4 messages take four requests and give
 * seven texts. If one request fails, the whole lookup fails.
 */
async function newestMessages() {
  const { body } = await getAllComplaintsSubscriberApi(0, 3)
  const complaints = await Promise.all(body.map(({ id }) => getMessageApi(id)))
  return complaints.flatMap((one) => one.body.map(({ message }) => message))
}

/** Complains to the institution, or to one of its organisations. */
export function RegisterComplaint() {
  const moves = useMoves()
  const places = useLoad(['complaintPlaces'], getOrgsAndEnterprisesToAnnounceLeaveApi)
  const [chosen, setChosen] = useState<Id>()
  // The first place stands as chosen until the user picks another. It is derived and not stored,
  // so it appears as soon as the places are loaded. Without places it is undefined: the picker
  // isn't drawn, and the complaint goes out without an organisation.
  const place = chosen ?? places.data?.[0]?.id
  const [subject, setSubject] = useState('')
  const [message, setMessage] = useState('')
  const [wrong, setWrong] = useState({ subject: '', message: '' })
  const [files, setFiles] = useState<readonly PickedFileRecord[]>([])
  // The form already reports the message and the files, but it doesn't know the subject.
  useUnsavedWork(!!subject)
  const upload = useUpload(`complaint "${subject}"`)
  const once = useMaker()
  const sendText = useSentText({
    place: 'complaint',
    text: message,
    restore: setMessage,
    stored: newestMessages,
  })

  async function submit() {
    // Both fields are checked before returning, so that both can show what is missing. Setting the
    // result also clears the messages of an earlier try.
    const found = {
      subject: missing(subject, 'Enter subject'),
      message: missing(message, 'Enter message'),
    }
    setWrong(found)
    if (found.subject || found.message) return
    // The institution itself can stand among the places, and a complaint to it carries no
    // organisation. If its id is 7, choosing 7 gives undefined, and choosing 9 gives 9.
    const organizationID = place === undefined || sameId(place, enterpriseId() ?? '') ? undefined : place
    const url = newComplaintAddress(organizationID)
    const complaint = await sendText(message, () =>
      upload.run(async ({ make }) => {
        const fields = [
          { name: 'subject', text: subject },
          { name: 'message', text: message },
          ...(await fileFields(files, true)),
        ]
        // A complaint made by this request is looked for by its trimmed subject among the first 20
        // of the user's list.
        return once(make<ComplaintRecord>(url, fields), {
          list: () => getAllComplaintsSubscriberApi(0, 20),
          find: (made) => made.find((one) => one.subject?.trim() === subject.trim()),
        })
      }),
    )
    // With nothing made, the screen stays open and the subject and files remain.
    if (!complaint) return
    observables.triggerUserComplaintObservable(complaint)
    moves.close()
  }
  return (
    <ComplaintForm
      title="Add Complaint"
      withoutM4a
      message={message}
      onMessage={(typed) => {
        // Typing clears what was wrong with this field alone; the subject keeps its message until
        // it is changed or checked again.
        setMessage(typed)
        setWrong({ ...wrong, message: '' })
      }}
      wrong={wrong.message}
      files={files}
      onFiles={setFiles}
      upload={upload}
      onSubmit={() => void submit()}
    >
      {place !== undefined && (
        <Field label="Select Organization">
          <RNPicker title="Organizations" value={place} onValueChange={setChosen}>
            {places.data?.map(({ id, name = '' }) => (
              <RNPickerItem key={id} label={name} value={id} />
            ))}
          </RNPicker>
        </Field>
      )}
      <FormField
        label="Subject"
        placeholder="Subject"
        max={60}
        value={subject}
        onChange={(typed) => {
          setSubject(typed)
          setWrong({ ...wrong, subject: '' })
        }}
        message={wrong.subject}
      />
    </ComplaintForm>
  )
}
