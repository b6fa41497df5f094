import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { mp3File } from '@/images'
import { Audio } from '@/platform/audio'
import { PlayButton } from '@/ui/media/PlayButton'
import { SeekBar } from '@/ui/media/SeekBar'
import { TimeText } from '@/ui/media/TimeText'
import { getVideoTimeString, secondsToTime } from '@/ui/media/times'
import { useMedia } from '@/ui/media/useMedia'

/** Plays a sound that is about to be sent. */
export function MusicPlayer({ source }: { source: string }) {
  const media = useMedia({ uri: source, autoplay: false })
  useObservable(ClassroomPageObservables.getMedialPlaybackStateObservable, media.setPaused)
  return (
    <View style={styles.player}>
      <Audio {...media.player} />
      <View style={styles.middle}>
        <Image source={mp3File} style={styles.picture} contentFit="contain" />
      </View>
      <View style={styles.bar}>
        <PlayButton media={media} onPress={media.toggle} size={32} />
        <TimeText>{secondsToTime(Math.floor(media.elapsed))}</TimeText>
        <SeekBar media={media} colors={['#fff', 'rgba(255,255,255,0.4)', '#fff']} />
        <TimeText>{getVideoTimeString(media.duration)}</TimeText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  player: { flex: 1, backgroundColor: '#000' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  picture: { width: 280, maxWidth: '100%', height: 280, maxHeight: '100%' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingLeft: 8, paddingRight: 20 },
})
