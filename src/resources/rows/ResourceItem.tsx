import { StyleSheet } from 'react-native'
import { ResourceType } from '@/core/common/enums'
import { getEnterprise } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { shareFile } from '@/platform/share'
import type { ClassroomRecord } from '@/records/classroom'
import type { ResourceRecord } from '@/records/work'
import { openResource } from '@/resources/open'
import { colors, touch } from '@/ui/design'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { DownloadControl } from './DownloadControl'
import { ResourceMenu } from './ResourceMenu'
import { ResourceRow } from './ResourceRow'
import { useDownload } from './useDownload'
import { pleaseWait } from './useOpenResource'

interface Props {
  resource: ResourceRecord
  classroom: ClassroomRecord
  onFolder(folder: ResourceRecord): void
}

/** A resource of a classroom: opens, downloads and shares it, and lets the staff change it. */
export function ResourceItem({ resource, classroom, onFolder }: Props) {
  const { type, title = '', info, downloadAndShare } = resource
  const { local, running, percent, ...download } = useDownload(resource, classroom)
  const canDownload = !!getEnterprise().features?.enableOfflineDownload || !!downloadAndShare

  async function open() {
    if (running) return showToast(pleaseWait)
    if (type === ResourceType.FOLDER) return onFolder(resource)
    if (!(await openResource(resource, local.isMine ? local.path : undefined))) download.open()
  }
  const share = () => void shareFile(local.path!, title, info?.contentType ?? '').catch(() => undefined)

  return (
    <>
      <ResourceRow
        resource={resource}
        onPress={() => void open()}
        end={
          <>
            {canDownload && type === ResourceType.FILE && !local.isHeld && (
              <DownloadControl
                resource={resource}
                running={running === 'hold'}
                percent={percent}
                onDownload={download.hold}
                onCancel={download.cancel}
              />
            )}
            {downloadAndShare && local.isHeld && (
              <Touchable style={styles.share} onPress={share} accessibilityLabel={`Share ${title}`}>
                <Icon name="share-social-outline" size={22} color={colors.accent} />
              </Touchable>
            )}
            <ResourceMenu
              home={{ id: classroom.id, fromCourse: false }}
              resource={resource}
              role={classroom.role}
              onOpen={() => void open()}
            />
          </>
        }
      />
      <UploadProgress
        upload={{ running: running === 'open', percent, cancel: download.cancel }}
        title="Loading..."
      />
    </>
  )
}

const styles = StyleSheet.create({
  share: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
