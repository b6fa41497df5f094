import { useState } from 'react'
import { replyTo } from '@/core/messageSelection'
import { requestAndroidStoragePermissionGranted } from '@/core/storagePermission'
import { showToast } from '@/core/toast'
import { useChat } from '@/messaging/chat/context'
import { os } from '@/platform/os'
import { pickDocuments } from '@/platform/pick'
import { imageSize } from '@/platform/resizeImage/imageSize'
import type { PickedFileRecord } from '@/records/common'
import { PipModule } from '@/ui/media/PipModule'
import { choices, refusal, type AttachmentKind } from './kinds'

export interface Attachment extends PickedFileRecord {
  /** Of photos, in pixels. */
  width?: number
  height?: number
}

/** What the user is about to send. */
export interface Attached {
  kind: AttachmentKind
  /** None while they are being picked and read. */
  documents?: readonly Attachment[]
}

async function accept(kind: AttachmentKind, file: PickedFileRecord): Promise<Attachment | undefined> {
  const why = refusal(kind, file)
  if (why) return void showToast(why)
  if (kind !== 'photos') return file
  return imageSize(file.uri).then(
    (size) => ({ ...file, ...size }),
    () => void showToast(`Invalid file ${file.name}`),
  )
}

/** Lets the user pick files for a chat. */
export function useAttachments() {
  const { chat } = useChat()
  const [attached, setAttached] = useState<Attached>()

  async function chooseFiles(kind: AttachmentKind) {
    void PipModule.closePipVideoPlayerActivity()
    if (!(await requestAndroidStoragePermissionGranted())) return showToast('Permission Denied')
    // Android copies the files after its picker has closed, which may take a while.
    if (os === 'android') setAttached({ kind })
    const { types } = choices.find((choice) => choice.kind === kind)!
    const picked = await pickDocuments({ types, many: kind === 'photos' }).catch(() => [])
    if (!picked.length) return setAttached(undefined)
    setAttached({ kind })
    const documents: Attachment[] = []
    for (const file of picked) {
      const accepted = await accept(kind, file)
      if (accepted) documents.push(accepted)
    }
    if (documents.length) return setAttached({ kind, documents })
    replyTo(undefined, chat)
    setAttached(undefined)
  }
  return { attached, chooseFiles, close: () => setAttached(undefined) }
}
