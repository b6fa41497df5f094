import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { convertDuration } from '@/core/durations'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { PreviewAudioPlayer } from '@/ui/media/PreviewAudioPlayer'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'
import { attachedFile, type AttachedDocument } from './attachedFile'
import { FileIcon } from './FileIcon'
import { SpinnerLine } from './FileLoaderIndicator'
import { useMeasured } from './useMeasured'
import { useOpenAttachment } from './useOpenAttachment'
import { WaitingBox } from './WaitingBox'

interface Props<S> {
  document: AttachedDocument
  /** Shown in place of the file's own name, and what it is downloaded as. */
  fileName?: string
  /** The MIME type that chooses the icon. */
  fileType?: string
  /** "create" where the file can still be removed. */
  page?: string
  /** Handed back on removal: which question or option. */
  section?: S
  onClosePressed?(section?: S): void
  /** True when the file is being opened, false when the page is back. */
  onOpenPressed?(open: boolean): void
  /** The length of a picked video or audio file in whole seconds. */
  onVideoLoaded?(duration: number): void
  containerStyle?: StyleProp<ViewStyle>
  invertMusicPlayerColor?: boolean
}

/** One row for an attached file, which opens it. Audio files play in their place. */
export function DocumentPreview<S>(props: Props<S>) {
  const { document, fileName, fileType, section, containerStyle, invertMusicPlayerColor } = props
  const file = attachedFile(document, fileName)
  const isCreating = props.page === 'create'
  const remove = () => props.onClosePressed?.(section)
  const measured = useMeasured(file.picked)
  const { percent, open, hide } = useOpenAttachment(file, props.onOpenPressed)

  const onMeasured = useEffectEvent((duration: number) => props.onVideoLoaded?.(duration))
  useEffect(() => {
    if (measured.duration !== undefined) onMeasured(measured.duration)
  }, [measured.duration, file.picked])

  if (file.kind === 'audio') {
    return (
      <PreviewAudioPlayer
        fileName={file.name}
        fileSource={file.uri}
        id={file.playerId}
        page={props.page}
        onClosePressed={() => isCreating && remove()}
        invertMusicPlayerColor={invertMusicPlayerColor}
      />
    )
  }
  const duration = measured.duration ?? file.duration
  return (
    <View style={[styles.row, invertMusicPlayerColor && styles.white, containerStyle]}>
      <Touchable style={styles.file} onPress={open} accessibilityLabel={`Open ${file.name}`}>
        <View style={styles.preview}>
          {file.kind === 'document' ? (
            <FileIcon type={fileType ?? file.type} size={26} />
          ) : (
            <Picture uri={measured.thumbnail ?? file.thumbnail} />
          )}
          {file.kind === 'video' && <Icon name="play-circle" size={28} color="#fff" />}
        </View>
        <View style={styles.texts}>
          <Text style={text.strong} numberOfLines={1}>
            {file.name}
          </Text>
          {duration ? (
            <View style={styles.duration}>
              <Icon name="time-outline" size={14} color={colors.soft} />
              <Text style={text.note}>{convertDuration(duration)}</Text>
            </View>
          ) : null}
        </View>
      </Touchable>
      {isCreating ? (
        <Touchable style={styles.remove} onPress={remove} accessibilityLabel={`Remove ${file.name}`}>
          <Icon name="close-circle" color={colors.soft} />
        </Touchable>
      ) : (
        <View style={styles.remove}>
          <Icon name="chevron-forward" color={colors.faint} />
        </View>
      )}
      {percent !== undefined && (
        <WaitingBox onForceCloseModal={hide}>
          <SpinnerLine text={`Loading.. : ${percent}%`} />
        </WaitingBox>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.s,
    borderRadius: radius.m,
    backgroundColor: colors.ground,
  },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.m },
  white: { backgroundColor: colors.surface },
  preview: {
    width: 80,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: colors.line,
  },
  texts: { flex: 1 },
  duration: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  remove: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
