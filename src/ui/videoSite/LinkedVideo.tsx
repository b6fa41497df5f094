import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { isIpad } from '@/platform/os'
import { VideoSitePlayer } from '@/platform/videoSite'
import { AnimatingDots } from '@/ui/AnimatingDots'
import { space } from '@/ui/design'
import { playerAddress } from './videoLinks'

export const playerHeight = isIpad ? 500 : 300

interface Props {
  id: string
  onLength(seconds: number): void
  onFullScreen?(entered: boolean): void
  onReady?(): void
}

/** Shows the video of a form, from edge to edge. */
export function LinkedVideo({ id, onReady, ...on }: Props) {
  const [isReady, setIsReady] = useState(false)
  return (
    <View style={styles.player}>
      <VideoSitePlayer
        address={playerAddress(id)}
        height={playerHeight}
        onReady={() => {
          setIsReady(true)
          onReady?.()
        }}
        {...on}
      />
      {!isReady && (
        <View style={styles.loading}>
          <Text style={styles.words}>Loading Player</Text>
          <AnimatingDots animationDelay={150} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  player: { marginHorizontal: -space.l, backgroundColor: '#000' },
  loading: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  words: { fontSize: 16, fontStyle: 'italic', color: '#fff' },
})
