import type { ReactNode } from 'react'
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { convertDuration } from '@/core/common/durations'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'
import type { AttachedFile } from './attachedFile'
import { FileIcon } from './FileIcon'

interface Props {
  file: AttachedFile
  /** As the service writes it. */
  size?: string | number
  open(): void
  /** Stands at the right. */
  end: ReactNode
  style?: StyleProp<ViewStyle>
}

/** A file with its picture or icon, its name and its length. */
export function FileRow({ file: { kind, name, type, thumbnail, duration }, size, open, end, style }: Props) {
  const spoken = [`Open ${name}`, !!duration && convertDuration(duration), size]
  return (
    <View style={[styles.row, style]}>
      <Touchable style={styles.file} onPress={open} accessibilityLabel={spoken.filter(Boolean).join(', ')}>
        <View style={styles.preview}>
          {kind === 'document' || kind === 'audio' ? (
            <FileIcon type={type} size={26} />
          ) : (
            <Picture uri={thumbnail} />
          )}
          {kind === 'video' && <Icon name="play-circle" size={28} color="#fff" />}
        </View>
        <View style={styles.texts}>
          <Text style={text.strong} numberOfLines={1}>
            {name}
          </Text>
          {(!!duration || !!size) && (
            <View style={styles.facts}>
              {!!duration && (
                <>
                  <Icon name="time-outline" size={14} color={colors.soft} />
                  <Text style={[text.note, styles.duration]}>{convertDuration(duration)}</Text>
                </>
              )}
              {!!size && <Text style={text.note}>{size}</Text>}
            </View>
          )}
        </View>
      </Touchable>
      {end}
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
  facts: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  duration: { flex: 1 },
})
