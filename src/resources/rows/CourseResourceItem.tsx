import { useRef, useState } from 'react'
import { ResourceType } from '@/core/enums'
import { failureText } from '@/core/failure'
import { getExtensionFromContentType } from '@/core/fileTypes'
import { showToast } from '@/core/toast'
import type { CourseRecord } from '@/records/course'
import type { ResourceRecord } from '@/records/work'
import { openResource } from '@/resources/open'
import { downloadAndSaveFileLoc, getFilePath } from '@/ui/files/downloads'
import { openDeviceFile } from '@/ui/files/openDeviceFile'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { pleaseWait } from './ResourceItem'
import { ResourceMenu } from './ResourceMenu'
import { ResourceRow } from './ResourceRow'

interface Props {
  resource: ResourceRecord
  course: CourseRecord
  onFolder(folder: ResourceRecord): void
}

/** A resource of a course. What needs another app is downloaded once, and then opened from the device. */
export function CourseResourceItem({ resource, course, onFolder }: Props) {
  const { file, info } = resource
  const [percent, setPercent] = useState<number>()
  const running = useRef<AbortController>(undefined)

  async function openElsewhere() {
    const stop = (running.current = new AbortController())
    const address = file?.originalFile ?? ''
    const type = info?.contentType ?? ''
    try {
      let path: string | null | undefined = await getFilePath(address)
      if (!path) {
        setPercent(0)
        const following = { signal: stop.signal, onProgress: setPercent }
        path = await downloadAndSaveFileLoc(address, type, '', '', '', following)
      }
      setPercent(undefined)
      if (path) await openDeviceFile(path, getExtensionFromContentType(type))
    } catch (error) {
      setPercent(undefined)
      showToast(failureText(error))
    } finally {
      running.current = undefined
    }
  }
  async function open() {
    if (running.current) return showToast(pleaseWait)
    if (resource.type === ResourceType.FOLDER) return onFolder(resource)
    if (!(await openResource(resource))) await openElsewhere()
  }
  return (
    <>
      <ResourceRow
        resource={resource}
        onPress={() => void open()}
        end={
          <ResourceMenu
            home={{ id: course.id, fromCourse: true }}
            resource={resource}
            role={course.role}
            onOpen={() => void open()}
          />
        }
      />
      <UploadProgress
        upload={{
          running: percent !== undefined,
          percent: percent ?? 0,
          cancel: () => running.current?.abort(),
        }}
        title="Loading..."
      />
    </>
  )
}
