/*
 * Shows a photo in the bubble or in the pop-up of a quoted message, and opens the viewer on a tap.
 */
import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'
import { useTap } from '@/messaging/chat/useTap'
import { useContentWidth } from '@/ui/chat/useBubbleWidth'
import { useMoves } from '@/ui/navigation/useMoves'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'
import { fileOf } from './fileOf'
import type { ContentProps } from './MsgContent'

export function PhotoContent({ message, onPress, onLongPress, onClose }: ContentProps) {
  const moves = useMoves()
  const width = useContentWidth()
  const tap = useTap(onPress)
  const { originalFile = '', thumbnail } = fileOf(message)
  // In the pop-up, `onClose` runs before the viewer is pushed, so the pop-up is told to close
  // first.
  const open = tap(() => {
    onClose?.()
    moves.push('PhotoViewer', { document: originalFile })
  })
  // The full picture lies over the thumbnail, which fills the place until it has loaded; the
  // pop-up makes do with the thumbnail.
  return (
    <Touchable
      style={[styles.picture, { width }]}
      onPress={open}
      onLongPress={onLongPress}
      accessibilityLabel="Photo"
    >
      <Picture uri={thumbnail} />
      {!onClose && <Image source={originalFile} style={StyleSheet.absoluteFill} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({ picture: { height: 200, overflow: 'hidden', borderRadius: 10 } })
