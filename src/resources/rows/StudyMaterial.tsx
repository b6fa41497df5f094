import { ResourceType } from '@/core/common/enums'
import type { ResourceRecord } from '@/records/work'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { ResourceRow } from './ResourceRow'
import { useOpenResource } from './useOpenResource'

/** A resource that goes with a topic: it can only be opened. */
export function StudyMaterial({ resource }: { resource: ResourceRecord }) {
  const { open, progress } = useOpenResource(resource)
  return (
    <>
      <ResourceRow resource={resource} onPress={resource.type === ResourceType.FOLDER ? undefined : open} />
      <UploadProgress upload={progress} title="Loading..." />
    </>
  )
}
