/*
 * Sends one more message on the complaint named in the route. The request is wrapped twice:
 * sendText looks after the text, and the upload inside it prepares the files and makes the reply.
 * A reply that comes back is announced, so that an open thread can add it, and the screen closes.
 */
import { useState } from 'react'
import { complaintReplyAddress, getMessageApi } from '@/api/complaints'
import { sameId } from '@/core/common/ids'
import { observables } from '@/core/hubs/observables'
import { auth } from '@/core/user/session'
import type { PickedFileRecord } from '@/records/common'
import type { ComplaintMessageRecord } from '@/records/complaint'
import { useMaker } from '@/ui/data/useMaker'
import { useSentText } from '@/ui/data/useSentText'
import { fileFields } from '@/ui/files/fileFields'
import { useUpload } from '@/ui/files/useUpload'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { ComplaintForm } from './ComplaintForm'

/** Adds a message to an open complaint. */
export function ComplaintReply({ route }: ScreenProps<'ComplaintReply'>) {
  const moves = useMoves()
  const { complaintID } = route.params
  const [message, setMessage] = useState('')
  const [wrong, setWrong] = useState('')
  const [files, setFiles] = useState<readonly PickedFileRecord[]>([])
  const upload = useUpload('reply to a complaint')
  const once = useMaker()
  const sendText = useSentText({
    place: `complaint/${complaintID}`,
    text: message,
    restore: setMessage,
    // Only the user's own messages are given, since somebody else in the thread may have written
    // the same words.
    stored: async () =>
      (await getMessageApi(complaintID)).body.flatMap((one) =>
        sameId(one.senderID, auth.id) ? [one.message] : [],
      ),
  })
  async function submit() {
    if (!message.trim()) return setWrong('Enter your message')
    // A reply is recognised by its sender and its trimmed text, so " ok " as typed matches "ok" as
    // stored.
    const isThis = (one: ComplaintMessageRecord) =>
      sameId(one.senderID, auth.id) && one.message?.trim() === message.trim()
    const reply = await sendText(message, () =>
      upload.run(async ({ make }) => {
        // The file fields are built inside the run, so a failure to prepare them is a failure of
        // the upload.
        const fields = [{ name: 'message', text: message }, ...(await fileFields(files, true))]
        const url = complaintReplyAddress(complaintID)
        return once(make<ComplaintMessageRecord>(url, fields), {
          list: () => getMessageApi(complaintID),
          find: (made) => made.find(isThis),
        })
      }),
    )
    // Without a reply nothing is announced and the screen stays open, with the picked files still
    // in its state.
    if (!reply) return
    observables.triggerComplaintsReplyObservable(reply)
    moves.close()
  }
  return (
    <ComplaintForm
      title="Reply"
      message={message}
      onMessage={(typed) => {
        // Typing takes the message about an empty text away; the next submit checks again.
        setMessage(typed)
        setWrong('')
      }}
      wrong={wrong}
      files={files}
      onFiles={setFiles}
      atLeast={1}
      upload={upload}
      onSubmit={() => void submit()}
    />
  )
}
