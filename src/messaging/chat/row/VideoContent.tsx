import { StyleSheet, Text, View } from 'react-native'
import { getDuration } from '@/core/common/durations'
import { observables } from '@/core/hubs/observables'
import { useTap } from '@/messaging/chat/useTap'
import { useContentWidth } from '@/ui/chat/useBubbleWidth'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'
import { fileOf } from './fileOf'
import type { ContentProps } from './MsgContent'

export function VideoContent({ message, onPress, onLongPress }: ContentProps) {
  const width = useContentWidth()
  const tap = useTap(onPress)
  const duration = getDuration(message.body?.duration)
  const { originalFile: videoUri = '', thumbnail } = fileOf(message)
  const play = tap(() =>
    observables.triggerShowVideoPlayerModalObservable({
      videoUri,
      videoTitle: '',
      allowPictureInPicture: false,
    }),
  )
  return (
    <Touchable
      style={[styles.picture, { width }]}
      onPress={play}
      onLongPress={onLongPress}
      accessibilityLabel="Play video"
    >
      <Picture uri={thumbnail} />
      <View style={styles.play}>
        <Icon name="play" size={30} color="#fff" />
      </View>
      {duration ? <Text style={styles.duration}>{duration}</Text> : null}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  picture: {
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 10,
  },
  play: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: 4,
    borderRadius: 28,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  duration: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    paddingHorizontal: 6,
    overflow: 'hidden',
    borderRadius: 8,
    color: '#fff',
    fontSize: 12,
    lineHeight: 18,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
})
