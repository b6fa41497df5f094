import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { PreviewAudioPlayer } from '@/ui/media/PreviewAudioPlayer'
import { Touchable } from '@/ui/Touchable'
import { attachedFile, opened, type AttachedDocument } from './attachedFile'
import { FileRow } from './FileRow'
import { useMeasured } from './useMeasured'
import { useOpenFile } from './useOpenFile'
import { WaitingForFile } from './WaitingForFile'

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
  const opening = useOpenFile(opened(file))
  const navigation = useNavigation()
  const onReturn = useEffectEvent(() => props.onOpenPressed?.(false))
  useEffect(() => navigation.addListener('focus', () => onReturn()), [navigation])
  const open = () => {
    props.onOpenPressed?.(true)
    opening.open()
  }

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
  return (
    <>
      <FileRow
        file={{
          ...file,
          type: fileType ?? file.type,
          thumbnail: measured.thumbnail ?? file.thumbnail,
          duration: measured.duration ?? file.duration,
        }}
        open={open}
        style={[invertMusicPlayerColor && styles.white, containerStyle]}
        end={
          isCreating ? (
            <Touchable style={styles.end} onPress={remove} accessibilityLabel={`Remove ${file.name}`}>
              <Icon name="close-circle" color={colors.soft} />
            </Touchable>
          ) : (
            <View style={styles.end}>
              <Icon name="chevron-forward" color={colors.faint} />
            </View>
          )
        }
      />
      <WaitingForFile percent={opening.percent} />
    </>
  )
}

const styles = StyleSheet.create({
  white: { backgroundColor: colors.surface },
  end: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
