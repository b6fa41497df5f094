/*
 * Chooses by content type how an attached file appears: audio gets a player in place, pictures and
 * videos a preview that opens the file when tapped, and the rest a document preview. The tests run
 * in that order, so whatever reaches the last return is a picture or a video.
 */
import { StyleSheet, View } from 'react-native'
import { convertDuration } from '@/core/common/durations'
import type { QuestionFileRecord } from '@/records/assessment'
import type { Id } from '@/records/common'
import { colors, radius } from '@/ui/design'
import { PlayLength } from '@/ui/files/PlayLength'
import { DocumentPreview } from '@/ui/files/DocumentPreview'
import { openInApp } from '@/ui/files/openFile'
import { Icon } from '@/ui/Icon'
import { MiniAudioPlayer } from '@/ui/media/MiniAudioPlayer'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'

interface Props {
  file: QuestionFileRecord
  /** The question or option that it belongs to: names its player among those of the page. */
  id: Id
  /** Pictures are shown small first. */
  small?: boolean
}

/** The file of a question or of an option, in its place. */
export function QuestionFile({ file, id, small }: Props) {
  // The inner default covers a record without stored addresses, where destructuring undefined
  // would throw. `thumbnail` has no default of its own, which lets `??` below fall back on the
  // original.
  const { contentType, fileName, duration, file: { originalFile = '', thumbnail } = {} } = file
  if (contentType.includes('audio'))
    return <MiniAudioPlayer fileName={fileName} fileSource={originalFile} id={String(id)} />
  const isVideo = contentType.includes('video')
  if (!isVideo && !contentType.includes('image')) return <DocumentPreview document={file} />
  // A video always shows its thumbnail, a picture only when `small` is set; a tap opens the
  // original in either case.
  return (
    <Touchable
      style={styles.picture}
      onPress={() => void openInApp({ uri: originalFile, type: contentType, title: fileName })}
      accessibilityLabel={`Open ${fileName}`}
    >
      <Picture uri={isVideo || small ? (thumbnail ?? originalFile) : originalFile} />
      {isVideo && (
        <>
          <View style={styles.play}>
            <Icon name="play-circle" size={56} color="#fff" />
          </View>
          <PlayLength text={convertDuration(duration)} />
        </>
      )}
    </Touchable>
  )
}

/**
 * `overflow` clips the picture to the rounded corners, and `play` covers the whole of it to centre
 * the icon.
 */
const styles = StyleSheet.create({
  picture: { height: 200, overflow: 'hidden', borderRadius: radius.m, backgroundColor: colors.ground },
  play: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
