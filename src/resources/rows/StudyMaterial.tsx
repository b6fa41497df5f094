/*
 * Shows a resource as a row without menu or download, and opens it through useOpenResource, with
 * OpeningWindow over the page meanwhile.
 */
import { ResourceType } from '@/core/common/enums'
import type { ResourceRecord } from '@/records/work'
import { OpeningWindow } from './OpeningWindow'
import { ResourceRow } from './ResourceRow'
import { useOpenResource } from './useOpenResource'

/** A resource that goes with a topic: it can only be opened. */
export function StudyMaterial({ resource }: { resource: ResourceRecord }) {
  const opening = useOpenResource(resource, { videoTitle: '', pictureInPicture: false })
  // A folder gets no onPress, which disables its row, since there is no onFolder here to enter it
  // with.
  return (
    <>
      <ResourceRow
        resource={resource}
        onPress={resource.type === ResourceType.FOLDER ? undefined : opening.open}
      />
      <OpeningWindow {...opening} />
    </>
  )
}
