/*
 * Chooses what stands for a resource in a list, from its type first and from its content type
 * after that. Folders, websites and YouTube videos are told by type; the rest are sorted into
 * image, video, audio and other files. A strip with the playing length is laid over videos and
 * sound when there is room and a duration.
 */
import { StyleSheet, View } from 'react-native'
import { getDuration } from '@/core/common/durations'
import { ResourceType } from '@/core/common/enums'
import { variables } from '@/core/common/theme'
import type { ResourceRecord } from '@/records/work'
import { colors, radius } from '@/ui/design'
import { FileIcon } from '@/ui/files/FileIcon'
import { PlayLength } from '@/ui/files/PlayLength'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'

interface Props {
  resource: ResourceRecord
  /** What stands for the file of the device, where the services' pictures can't be reached. */
  thumbnail?: string
  small?: boolean
}

/** What a resource looks like in a list: a small picture of it, or a sign for its kind. */
export function ResourcePicture({ resource, thumbnail, small }: Props) {
  const { type, file, info } = resource
  // An empty string when unknown: it matches none of the includes tests, so the resource ends up
  // with a FileIcon.
  const contentType = info?.contentType ?? ''
  const size = small ? 24 : 30
  // A thumbnail given by the caller goes before the one in the record. Both may be missing, and
  // each branch below deals with that in its own way.
  const picture = thumbnail ?? file?.thumbnail
  // The order matters: type is tested before contentType, so a folder or link keeps its own sign
  // whatever content type it carries.
  const inner = () => {
    if (type === ResourceType.FOLDER)
      return <Icon name="folder" size={small ? 30 : 44} color={variables.primaryPalette2} />
    if (type === ResourceType.WEBSITE_LINK)
      return file?.originalFile ? (
        <Picture uri={file.originalFile} fit="contain" />
      ) : (
        <Icon name="globe-outline" size={size + 6} color="#62b0df" />
      )
    if (type === ResourceType.YOUTUBE_VIDEO)
      return (
        <>
          <Picture uri={picture} />
          <View style={styles.logo}>
            <Icon name="play" size={14} color="#fff" />
          </View>
        </>
      )
    // An image without a thumbnail can be shown from the original file, which a video can't.
    if (contentType.includes('image')) return <Picture uri={picture ?? file?.originalFile} />
    // Without a picture a dark surface fills the box, so that the white play sign remains visible.
    // The sign comes second to lie on top.
    if (contentType.includes('video'))
      return (
        <>
          {picture ? <Picture uri={picture} /> : <View style={styles.dark} />}
          <Icon name="play-circle" size={size} color="#fff" />
        </>
      )
    if (contentType.includes('audio'))
      return (
        <View style={[styles.dark, styles.sound]}>
          <Icon name="headset" size={size} color="#fff" />
        </View>
      )
    return <FileIcon type={contentType} size={size} />
  }
  // A YouTube video counts by its type, since its content type need not mention video.
  const hasLength = type === ResourceType.YOUTUBE_VIDEO || /video|audio/.test(contentType)
  // Small pictures leave the length out, and so does a duration of 0 or none, which gives an empty
  // string and no PlayLength.
  const length = hasLength && !small && info?.duration ? getDuration(info.duration) : ''
  return (
    <View style={[styles.box, small && styles.small, type === ResourceType.FOLDER && styles.bare]}>
      {inner()}
      {length ? <PlayLength small text={length} /> : null}
    </View>
  )
}

/**
 * The box clips what it holds, so pictures follow its rounded corners. The small and bare styles
 * come after it in the array and override its size and background.
 */
const styles = StyleSheet.create({
  box: {
    width: 100,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: colors.ground,
  },
  small: { width: 56, height: 40 },
  bare: { backgroundColor: 'transparent' },
  dark: { ...StyleSheet.absoluteFill, backgroundColor: '#3a444c' },
  sound: { alignItems: 'center', justifyContent: 'center', backgroundColor: variables.primaryDark },
  logo: {
    width: 32,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: '#fe0000',
  },
})
