/*
 * Starts a sound as soon as the page opens and shows a picture, the title and a bar with the
 * controls. One `media` object from `useMedia` drives `Audio`, the play button, both times and the
 * slider, so they can't disagree. The sound is paused when the page loses focus and again on the
 * way out, before the navigation starts.
 */
import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { mp3File } from '@/images'
import { Audio } from '@/platform/audio'
import { os } from '@/platform/os'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { useMoves } from '@/ui/navigation/useMoves'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { SkeletonComponent } from '@/ui/SkeletonComponent'
import { PageBackIcon } from './PageBackIcon'
import { PipModule } from './PipModule'
import { PlayButton } from './PlayButton'
import { SeekBar } from './SeekBar'
import { TimeText } from './TimeText'
import { getVideoTimeString, secondsToTime } from './times'
import { useMedia } from './useMedia'

/** Plays a sound on a page of its own. */
export function MusicPlayer({ navigation, route }: ScreenProps<'MusicPlayer'>) {
  const moves = useMoves()
  const { title, uri } = route.params
  const media = useMedia({ uri, autoplay: true })
  const { left, right, bottom } = useSafeAreaInsets()
  // Keeps the skeleton over the picture's place until the image reports that it has loaded.
  const [hasPicture, setHasPicture] = useState(false)

  // Runs once, on mount: a video page that is still registered with `PipModule` is told to close,
  // as this page plays by itself.
  useEffect(() => {
    if (os === 'android') void PipModule.closePipVideoPlayerActivity()
  }, [])
  // A page that opens over this one, from a notification say, has no button to silence it.
  const onCovered = useEffectEvent(() => media.setPaused(true))
  // `addListener` returns its own unsubscribe function, which the effect hands back as its
  // cleanup. The effect event reads the latest `media`, so the listener needn't be renewed on each
  // render.
  useEffect(() => navigation.addListener('blur', () => onCovered()), [navigation])
  // Shared by the icon on the page and by `useBack`, so both ways out pause the sound first.
  const leave = () => {
    media.setPaused(true)
    moves.back()
    return true
  }
  useBack(leave)

  return (
    <View style={styles.page}>
      <AppStatusBar backgroundColor="#000" />
      <Audio {...media.player} />
      <View style={styles.middle}>
        <View style={styles.picture}>
          <Image
            source={mp3File}
            style={styles.fill}
            contentFit="contain"
            onLoad={() => setHasPicture(true)}
          />
          {!hasPicture && <SkeletonComponent size={2} />}
        </View>
        <Text style={styles.title} numberOfLines={3}>
          {title}
        </Text>
      </View>
      <View style={[styles.bar, { marginLeft: left, marginRight: right, marginBottom: bottom }]}>
        <PlayButton media={media} onPress={media.toggle} size={32} waits />
        <TimeText>{secondsToTime(Math.floor(media.elapsed))}</TimeText>
        <SeekBar media={media} colors={['#fff', 'rgba(255,255,255,0.4)', '#fff']} />
        <TimeText>{getVideoTimeString(media.duration)}</TimeText>
      </View>
      <PageBackIcon onPress={leave} />
    </View>
  )
}

/**
 * The picture is 280 square where there is room. The two maximums let it shrink in a narrow or low
 * window, such as landscape, so that the title still fits beneath.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  picture: { width: 280, maxWidth: '100%', height: 280, maxHeight: '75%' },
  fill: { width: '100%', height: '100%' },
  title: { fontSize: 20, lineHeight: 27, fontWeight: '600', textAlign: 'center', color: '#fff' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 100, paddingLeft: 8, paddingRight: 20 },
})
