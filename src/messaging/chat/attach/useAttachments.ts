import { useState } from 'react'
import { replyTo } from '@/core/chat/messageSelection'
import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { showToast } from '@/core/common/toast'
import { useChat } from '@/messaging/chat/context'
import { os } from '@/platform/os'
import { pickDocuments } from '@/platform/pick'
import { imageSize } from '@/platform/resizeImage/imageSize'
import type { PickedFileRecord } from '@/records/common'
import { measureMedia } from '@/ui/files/measureMedia'
import { PipModule } from '@/ui/media/PipModule'
import { choices, refusal, typeAs, type AttachmentKind } from './kinds'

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

/** The file as it will be sent, or what is said of one that can't be. */
async function accept(kind: AttachmentKind, file: PickedFileRecord): Promise<Attachment | string> {
  const why = refusal(kind, file)
  if (why) return why
  const unreadable = `Invalid file ${file.name}`
  if (kind === 'photos') {
    return imageSize(file.uri).then(
      (size) => ({ ...file, ...size }),
      () => unreadable,
    )
  }
  const accepted = { ...file, type: typeAs(kind, file.type) }
  if (kind === 'document') return accepted
  const { duration } = await measureMedia(accepted)
  return Number(duration) ? accepted : unreadable
}

/** Lets the user pick files for a chat. */
export function useAttachments() {
  const { chat } = useChat()
  const [attached, setAttached] = useState<Attached>()

  async function chooseFiles(kind: AttachmentKind) {
    void PipModule.closePipVideoPlayerActivity()
    if (!(await requestAndroidStoragePermissionGranted())) return showToast('Permission Denied')
    const loading: Attached = { kind }
    // Android copies the files after its picker has closed, which may take a while.
    if (os === 'android') setAttached(loading)
    const { types } = choices.find((choice) => choice.kind === kind)!
    const picked = await pickDocuments({
      types,
      many: kind === 'photos',
      // Apple's turns films into mp4 once it has closed.
      onOpen: () => os === 'ios' && setAttached(loading),
    }).catch(() => [])
    // Whoever has left in the meantime is not called back.
    const show = (next?: Attached) => setAttached((now) => (now === loading ? next : now))
    if (!picked.length) return show()
    const documents: Attachment[] = []
    const refused: string[] = []
    for (const file of picked) {
      const accepted = await accept(kind, file)
      if (typeof accepted === 'string') refused.push(accepted)
      else documents.push(accepted)
    }
    // Together: a toast takes the place of the one before.
    if (refused.length) showToast(refused.join('\n'))
    if (documents.length) return show({ kind, documents })
    replyTo(undefined, chat)
    show()
  }
  return { attached, chooseFiles, close: () => setAttached(undefined) }
}
