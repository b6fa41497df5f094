/*
 * Puts a course's resource in a row with its menu, and decides what opening means: a folder goes
 * to the caller through onFolder, anything else to useOpenResource. OpeningWindow gets that hook's
 * state and covers the page while a file is fetched.
 */
import { ResourceType } from '@/core/common/enums'
import type { CourseRecord } from '@/records/course'
import type { ResourceRecord } from '@/records/work'
import { OpeningWindow } from './OpeningWindow'
import { ResourceMenu } from './ResourceMenu'
import { ResourceRow } from './ResourceRow'
import { useOpenResource } from './useOpenResource'

interface Props {
  resource: ResourceRecord
  course: CourseRecord
  onFolder(folder: ResourceRecord): void
}

/** A resource of a course. */
export function CourseResourceItem({ resource, course, onFolder }: Props) {
  const opening = useOpenResource(resource)
  // Shared by the row and the menu's Open entry, so both treat folders alike.
  const open = () => (resource.type === ResourceType.FOLDER ? onFolder(resource) : opening.open())
  return (
    <>
      <ResourceRow
        resource={resource}
        onPress={open}
        end={
          <ResourceMenu
            home={{ id: course.id, fromCourse: true }}
            resource={resource}
            role={course.role}
            onOpen={open}
          />
        }
      />
      <OpeningWindow {...opening} />
    </>
  )
}
