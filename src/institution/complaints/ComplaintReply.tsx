import { useState } from 'react'
import { settingsService } from '@/core/services/address'
import { observables } from '@/core/hubs/observables'
import type { PickedFileRecord } from '@/records/common'
import type { ComplaintMessageRecord } from '@/records/complaint'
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
  const upload = useUpload()
  async function submit() {
    if (!message.trim()) return setWrong('Enter your message')
    const reply = await upload.run(async ({ send }) =>
      send<ComplaintMessageRecord>(settingsService`/v1/complaints/${complaintID}/message`, [
        { name: 'message', text: message },
        ...(await fileFields(files, true)),
      ]),
    )
    if (!reply) return
    observables.triggerComplaintsReplyObservable(reply)
    moves.close()
  }
  return (
    <ComplaintForm
      title="Reply"
      message={message}
      onMessage={(typed) => {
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
