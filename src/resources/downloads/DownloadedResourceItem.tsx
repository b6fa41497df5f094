/*
 * Shows one downloaded resource as a row that can be opened, shared and deleted, working from the
 * local copy. The relative location in the record is turned into a full path once per render, and
 * that path feeds the picture, the opening and the sharing alike. Deleting is only asked about
 * here: after a yes the row calls `onDelete`, and the parent does the removal.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { OfflineResourceRecord } from '@/records/offline'
import { getFullFilePath } from '@/resources/offline/localFiles'
import { fileOf } from '@/resources/open'
import { ResourceRow } from '@/resources/rows/ResourceRow'
import { useAsk, toDelete } from '@/ui/ask'
import { colors, touch } from '@/ui/design'
import { shareOnDevice } from '@/ui/files/shareOnDevice'
import { useMeasured } from '@/ui/files/useMeasured'
import { useOpenFile } from '@/ui/files/useOpenFile'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  resource: OfflineResourceRecord
  onDelete(): void
}

/** A resource that lies on the device. */
export function DownloadedResourceItem({ resource, onDelete }: Props) {
  const ask = useAsk()
  const { title = '', file, info, downloadAndShare } = resource
  // With no content type this is an empty string, so the tests for video and image below both fail
  // and the row is treated as neither.
  const type = info?.contentType ?? ''
  const path = getFullFilePath(file?.originalFile ?? '')
  // Held in state so that `useMeasured` gets the same object on each render, not a new one each
  // time. The initialiser runs on the first render only, so a mounted row keeps its first film
  // even if `resource` changes; the list's key by id gives another resource its own row.
  const [film] = useState(() => (type.includes('video') ? { uri: path, name: title, type } : undefined))
  const { thumbnail } = useMeasured(film)

  // Only files are downloaded.
  const { open } = useOpenFile({ ...fileOf(resource), uri: path }, { place: path })
  // Nothing happens on a refusal. The row shows no progress or failure of its own, since
  // `onDelete` returns nothing to wait for.
  async function remove() {
    const yes = await ask(
      toDelete('Delete Resource', 'Are you sure you want to delete this file from downloads?'),
    )
    if (yes) onDelete()
  }
  // The picture depends on the type: "image/png" shows the file itself, "video/mp4" the thumbnail
  // from `useMeasured`. Sharing is offered only when `downloadAndShare` is set, deleting in each
  // case.
  return (
    <ResourceRow
      // The pictures of the services can't be reached without a connection.
      resource={{ ...resource, file: { ...file, thumbnail: undefined } }}
      thumbnail={type.includes('image') ? path : thumbnail}
      onPress={open}
      end={
        <View style={styles.end}>
          {downloadAndShare && (
            <Touchable
              style={styles.button}
              onPress={() => shareOnDevice({ uri: path, title, type })}
              accessibilityLabel={`Share ${title}`}
            >
              <Icon name="share-social-outline" size={22} color={colors.accent} />
            </Touchable>
          )}
          <Touchable
            style={styles.button}
            onPress={() => void remove()}
            accessibilityLabel={`Delete ${title}`}
          >
            <Icon name="trash-outline" size={22} color={colors.danger} />
          </Touchable>
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  end: { flexDirection: 'row' },
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
