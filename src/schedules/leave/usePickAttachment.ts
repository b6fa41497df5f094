/*
 * Narrows the general file picker to one PDF, Word document or image, and reports any other type
 * with a toast.
 */
import { showFailure } from '@/core/common/toast'
import type { PickedFileRecord } from '@/records/common'
import { usePickFiles } from '@/ui/files/usePickFiles'

const word = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'
const types = ['application/pdf', 'application/msword', word, 'image/*'] as const
const accepted = [...types, 'application/doc', 'application/docx']

const isAccepted = (type: string) => accepted.includes(type) || type.includes('image')

/** Lets a tutor choose the paper that goes with a leave. */
export function usePickAttachment() {
  const picking = usePickFiles({ types, checks: [], refuse: () => undefined })
  async function pick(): Promise<PickedFileRecord | undefined> {
    const [file] = await picking.pick()
    // Choosing nothing ends quietly with undefined; only a file of the wrong type gets the
    // message.
    if (!file || isAccepted(file.type)) return file
    showFailure('Selected file type is not supported')
    return undefined
  }
  // pick comes after the spread so that it replaces the picker's own.
  return { ...picking, pick }
}
