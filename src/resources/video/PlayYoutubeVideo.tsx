/*
 * Plays one video on a dark page of its own, or says that it can't be found when no id can be read
 * from the route's originalFile. The player reports when it enters or leaves full screen, and that
 * report steers the orientation of the screen.
 */
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { VideoSitePlayer } from '@/platform/videoSite'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { PageBackIcon } from '@/ui/media/PageBackIcon'
import { useMoves } from '@/ui/navigation/useMoves'
import { useBareScreen } from '@/ui/navigation/foot'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useOrientation } from '@/ui/navigation/useOrientation'
import { UnknownVideo } from '@/ui/videoSite/UnknownVideo'
import { playerHeight } from '@/ui/videoSite/LinkedVideo'
import { playerAddress, storedVideoId } from '@/ui/videoSite/videoLinks'

/** Plays a video of the video site. */
export function PlayYoutubeVideo({ route }: ScreenProps<'PlayYoutubeVideo'>) {
  const moves = useMoves()
  const id = storedVideoId(route.params.originalFile)
  // Undefined until the player first reports. The orientation is thus free at the start, landscape
  // in full screen, and portrait after leaving it.
  const [isFull, setIsFull] = useState<boolean>()
  // Tied to the focus, so the bare screen isn't asked for while another page lies on top.
  useBareScreen(useIsFocused())
  // Caps the player's height, which matters where the window is lower than playerHeight, as on a
  // phone held sideways.
  const { height } = useWindowDimensions()
  useOrientation(isFull === undefined ? 'free' : isFull ? 'landscape' : 'portrait')
  return (
    <View style={styles.page}>
      <AppStatusBar backgroundColor="black" />
      {id ? (
        <VideoSitePlayer
          address={playerAddress(id, true)}
          height={Math.min(playerHeight, height)}
          onFullScreen={setIsFull}
        />
      ) : (
        <UnknownVideo light text="Unable to find this video." />
      )}
      <PageBackIcon onPress={() => moves.close()} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', backgroundColor: '#191919' } })
