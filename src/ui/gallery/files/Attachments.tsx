/*
 * Draws previews of a fixed list of stored documents and, below them, of a file the user picks.
 * The picked file lives in the component's state, so closing its preview removes it. Requests to
 * show a video arrive through an observable and are turned into a push of the player page.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { defaultGateway } from '@/platform/gateway'
import type { PickedFileRecord } from '@/records/common'
import { Button } from '@/ui/Button'
import { space } from '@/ui/design'
import type { AttachedDocument } from '@/ui/files/attachedFile'
import { DocumentPreview } from '@/ui/files/DocumentPreview'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { navigationRef, push } from '@/ui/navigation/moves'

/**
 * `more` is spread last and so overrides the defaults: the video's 12 replaces the duration 0. The
 * thumbnail is the same picture for every document.
 */
const stored = (fileName: string, contentType: string, more = {}): AttachedDocument => ({
  fileID: fileName,
  fileName,
  contentType,
  duration: 0,
  file: {
    originalFile: `${defaultGateway}/files/${fileName}`,
    thumbnail: `${defaultGateway}/files/lesson.jpg`,
  },
  ...more,
})
const documents = [
  stored('lesson.mp4', 'video/mp4', { duration: 12 }),
  stored('board.jpg', 'image/jpeg'),
  stored('worksheet.pdf', 'application/pdf'),
  stored('voice-test.mp3', 'audio/mpeg', { duration: 7 }),
  stored('gone.xlsx', 'application/vnd.ms-excel'),
]

/** The files of the services, and one that was just picked. */
export function Attachments() {
  // Holds one file at most: a new pick replaces it, and a pick that resolves to an empty list
  // clears it.
  const [picked, setPicked] = useState<PickedFileRecord>()
  const picking = usePickFiles({ refuse: () => undefined })
  // As the root of the app does.
  useObservable(observables.getShowVideoPlayerModalObservable, ({ videoUri, allowPictureInPicture }) =>
    push(navigationRef, 'VideoPlayerPage', { videoUri, pictureInPicture: allowPictureInPicture }),
  )
  return (
    <View style={styles.page}>
      {documents.map((document, at) => (
        <DocumentPreview key={at} document={document} />
      ))}
      {picked && (
        <DocumentPreview document={picked} page="create" onClosePressed={() => setPicked(undefined)} />
      )}
      <Button
        small
        kind="outline"
        title="Attach a file"
        onPress={() => void picking.pick().then(([file]) => setPicked(file))}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { gap: space.s } })
