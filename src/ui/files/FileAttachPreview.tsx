import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { getDuration } from '@/core/common/durations'
import { variables } from '@/core/common/theme'
import type { PickedFileRecord } from '@/records/common'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'
import { FileIcon } from './FileIcon'
import { PlayLength } from './PlayLength'
import { useMeasured } from './useMeasured'

interface Props {
  attachedFiles: readonly PickedFileRecord[]
  containerStyle?: StyleProp<ViewStyle>
  onRemoveItem(at: number): void
}

let count = 0
const keys = new WeakMap<PickedFileRecord, string>()
/** A tile belongs to its record: places change when a file is removed, and a file may be attached twice. */
function keyOf(file: PickedFileRecord): string {
  const key = keys.get(file) ?? String(++count)
  keys.set(file, key)
  return key
}

/** The picked files of a form, four in a row. It measures them: `measureMedia` tells when that is done. */
export function FileAttachPreview({ attachedFiles, containerStyle, onRemoveItem }: Props) {
  const [width, setWidth] = useState(0)
  return (
    <View
      style={[styles.strip, containerStyle]}
      onLayout={({ nativeEvent }) => setWidth((Math.round(nativeEvent.layout.width) - 1) / 4)}
    >
      {width > 0 &&
        attachedFiles.map((file, at) => (
          <View key={keyOf(file)} style={{ width }}>
            <AttachItem document={file} onRemoveItem={() => onRemoveItem(at)} />
          </View>
        ))}
    </View>
  )
}

function AttachItem({ document, onRemoveItem }: { document: PickedFileRecord; onRemoveItem(): void }) {
  const { name, type, uri } = document
  return (
    <View style={styles.tile}>
      <View style={styles.preview}>
        {type.includes('image') ? (
          <Picture uri={uri} />
        ) : /video|audio/.test(type) ? (
          <MediaTile document={document} />
        ) : (
          <FileIcon type={type} size={34} />
        )}
      </View>
      <Text style={[text.note, styles.name]} numberOfLines={1}>
        {name}
      </Text>
      <Touchable
        style={styles.remove}
        hitSlop={10}
        onPress={onRemoveItem}
        accessibilityLabel={`Remove ${name}`}
      >
        <Icon name="close" size={14} color="#fff" />
      </Touchable>
    </View>
  )
}

function MediaTile({ document }: { document: PickedFileRecord }) {
  const { duration, thumbnail } = useMeasured(document)
  const isVideo = document.type.includes('video')
  return (
    <>
      {isVideo ? (
        <Picture uri={thumbnail} />
      ) : (
        <LinearGradient
          colors={[variables.primaryDark, variables.primaryColor]}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Icon name={isVideo ? 'play-circle' : 'musical-notes'} size={28} color="#fff" />
      <PlayLength small text={duration === undefined ? '00:00' : getDuration(duration)} />
    </>
  )
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { padding: space.xs, gap: 2 },
  preview: {
    height: 75,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: colors.ground,
  },
  name: { textAlign: 'center' },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    borderWidth: 1,
    borderColor: '#fff',
    backgroundColor: colors.soft,
  },
})
