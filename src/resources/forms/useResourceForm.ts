import { useState } from 'react'
import { sameId } from '@/core/common/ids'
import { showToast } from '@/core/common/toast'
import { useObservable } from '@/core/hubs/hub'
import type { Id } from '@/records/common'
import type { ResourceRecord } from '@/records/work'
import { changesOf, requestsOf, type Home } from '@/resources/home'
import type { Check } from '@/ui/form/useForm'
import { useRecordForm } from '@/ui/form/useRecordForm'
import { noWorkHeld } from '@/ui/navigation/useLeaveGuard'
import { useMoves } from '@/ui/navigation/useMoves'

interface Place extends Home {
  folderId?: Id | null
  /** None for something new. */
  resourceId?: Id
}

/** The form of what is said about a resource. */
export function useResourceForm<V extends object>(
  { folderId, resourceId, ...home }: Place,
  read: (resource?: ResourceRecord) => V,
  checks: readonly Check<V>[] = [],
) {
  const moves = useMoves()
  const [folder, setFolder] = useState<Id | null | undefined>(folderId)
  const isThis = ({ id }: ResourceRecord) => resourceId !== undefined && sameId(id, resourceId)
  const form = useRecordForm(
    resourceId === undefined ? null : ['resource', resourceId],
    // No request brings a single one.
    async () => (await requestsOf(home).load(home.id, 0, 1000, folder)).body.find(isThis) ?? null,
    { read, checks },
  )
  useObservable(changesOf(home), ({ resource, delete: gone }) => {
    // What was meant for a folder that is deleted goes into the one above.
    if (gone) setFolder((now) => (now && sameId(resource.id, now) ? resource.groupID : now))
    if (!isThis(resource)) return
    if (gone) {
      showToast('Resource not found')
      // What was typed can still be read.
      return void noWorkHeld().then(() => moves.close())
    }
    setFolder(resource.groupID)
    form.change((held) => ({ ...held, ...resource }))
  })
  // Moved while nobody heard of it, it isn't found any more.
  const [last, setLast] = useState(form.record)
  if (form.record && form.record !== last) setLast(form.record)
  return { ...form, record: form.record ?? last, folderId: folder ?? undefined }
}
