/*
 * Builds the row of a classroom's resource with up to three controls at its end: download, share
 * and the menu. useKeepResource supplies the file's state and the actions on it, and that state
 * decides which controls appear. Folders bypass it and go to the caller through onFolder.
 */
import { StyleSheet } from 'react-native'
import { ResourceType } from '@/core/common/enums'
import { useInstitution } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import type { ResourceRecord } from '@/records/work'
import { fileOf } from '@/resources/open'
import { colors, touch } from '@/ui/design'
import { shareOnDevice } from '@/ui/files/shareOnDevice'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { DownloadControl } from './DownloadControl'
import { OpeningWindow } from './OpeningWindow'
import { ResourceMenu } from './ResourceMenu'
import { ResourceRow } from './ResourceRow'
import { useKeepResource } from './useKeepResource'

interface Props {
  resource: ResourceRecord
  classroom: ClassroomRecord
  onFolder(folder: ResourceRecord): void
}

/** A resource of a classroom: opens, downloads and shares it, and lets the staff change it. */
export function ResourceItem({ resource, classroom, onFolder }: Props) {
  const { type, title = '', downloadAndShare } = resource
  // Its percent serves two displays. While isOnItsWay holds, progress belongs to the
  // DownloadControl in the row and the OpeningWindow is left out; otherwise the window may cover
  // the page for a file that is being opened.
  const file = useKeepResource(resource, classroom)
  // Either the institution's feature or the resource's own flag is enough to download. Sharing
  // needs the resource's flag: with the feature on and downloadAndShare false, a file can be kept
  // but gets no share button.
  const canDownload = !!useInstitution().features?.enableOfflineDownload || !!downloadAndShare
  const open = () => (type === ResourceType.FOLDER ? onFolder(resource) : file.open())
  // The uri comes after the spread so that the path on the device wins over one from fileOf. The
  // button that calls this appears once the file is kept.
  const share = () => shareOnDevice({ ...fileOf(resource), uri: file.path })

  return (
    <>
      <ResourceRow
        resource={resource}
        onPress={open}
        end={
          <>
            {canDownload && type === ResourceType.FILE && !file.isKept && (
              <DownloadControl
                resource={resource}
                running={file.isOnItsWay}
                percent={file.percent ?? 0}
                onDownload={file.keep}
                onCancel={file.cancel}
              />
            )}
            {downloadAndShare && file.isKept && (
              <Touchable style={styles.share} onPress={share} accessibilityLabel={`Share ${title}`}>
                <Icon name="share-social-outline" size={22} color={colors.accent} />
              </Touchable>
            )}
            <ResourceMenu
              home={{ id: classroom.id, fromCourse: false }}
              resource={resource}
              role={classroom.role}
              onOpen={open}
            />
          </>
        }
      />
      {!file.isOnItsWay && <OpeningWindow {...file} />}
    </>
  )
}

const styles = StyleSheet.create({
  share: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
