/*
 * Lays a picture and a play sign over the whole of its parent and makes all of it one button. It
 * is placed absolutely and lends the parent no height, so the parent must have its own.
 */
import { StyleSheet } from 'react-native'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'

/** The still of a video that waits to be played. */
export const VideoCover = ({ item, onPress }: { item: LearningPathItemRecord; onPress(): void }) => (
  <Touchable style={styles.cover} onPress={onPress} accessibilityLabel={`Play ${item.name ?? ''}`}>
    <Picture uri={item.file?.thumbnail} fit="contain" />
    <Icon name="play-circle" size={64} color="#fff" />
  </Touchable>
)

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
