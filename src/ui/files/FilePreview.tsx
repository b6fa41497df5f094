import { StyleSheet, Text, View } from 'react-native'
import { convertDuration } from '@/core/common/durations'
import { formatBytes } from '@/core/common/formatBytes'
import { variables } from '@/core/common/theme'
import type { PickedFileRecord } from '@/records/common'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, radius, space, text } from '@/ui/design'
import { FileIcon } from './FileIcon'
import { PlayLength } from './PlayLength'
import { useOpenFile } from './useOpenFile'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'

interface Props {
  file: PickedFileRecord
  /** In seconds. */
  duration?: number
  thumbnail?: string
  /** In bytes; left out where it doesn't matter. */
  size?: number
  /** Its length and picture are still being taken. */
  busy?: boolean
}

/** The file of a form, large; a press opens it. */
export function FilePreview({ file, duration, thumbnail, size, busy }: Props) {
  const { type, uri, name } = file
  const { open } = useOpenFile({ uri, type, title: name })
  const isVideo = type.includes('video')
  const isAudio = type.includes('audio')
  return (
    <View style={styles.page}>
      <Touchable
        style={[styles.box, isAudio && styles.sound, isVideo && styles.dark]}
        onPress={open}
        accessibilityLabel={`Open ${name}`}
      >
        {isVideo ? (
          <>
            {thumbnail && <Picture uri={thumbnail} />}
            {busy ? (
              <CircularLoader size="large" color="#fff" />
            ) : (
              <Icon name="play-circle" size={56} color="#fff" />
            )}
          </>
        ) : isAudio ? (
          <Icon name="headset" size={72} color="#fff" />
        ) : type.includes('image') ? (
          <Picture uri={uri} fit="contain" />
        ) : (
          <FileIcon type={type} size={84} />
        )}
        {(isVideo || isAudio) && <PlayLength text={convertDuration(duration ?? 0)} />}
      </Touchable>
      {size !== undefined && <Text style={[text.small, styles.size]}>{formatBytes(size)}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { gap: space.xs },
  box: {
    height: 220,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.m,
    backgroundColor: colors.ground,
  },
  sound: { backgroundColor: variables.primaryDark },
  dark: { backgroundColor: '#3a444c' },
  size: { textAlign: 'center' },
})
