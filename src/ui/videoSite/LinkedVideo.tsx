/*
 * Draws the video site's player for one video id, with loading words laid over it until the player
 * reports that it is ready. The id becomes an address through `playerAddress`. Readiness is kept
 * in local state and also passed on to the caller, while the other callbacks go to the player as
 * they are.
 */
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
  height?: number
  /** Has fields beside it. */
  isInset?: boolean
  onLength(seconds: number): void
  onFullScreen?(entered: boolean): void
  onReady?(): void
}

/** Shows the video of a form, from edge to edge where it has the page's width. */
export function LinkedVideo({ id, height = playerHeight, isInset = false, onReady, ...on }: Props) {
  const [isReady, setIsReady] = useState(false)
  return (
    <View style={[styles.player, isInset && styles.inset]}>
      <VideoSitePlayer
        address={playerAddress(id)}
        height={height}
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

/**
 * The negative margin widens the box past its parent's side padding; `inset` stands later in the
 * style list, so its 0 wins.
 */
const styles = StyleSheet.create({
  player: { marginHorizontal: -space.l, backgroundColor: '#000' },
  inset: { marginHorizontal: 0 },
  loading: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  words: { fontSize: 16, fontStyle: 'italic', color: '#fff' },
})
