import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { isIpad } from '@/platform/os'
import { VideoSitePlayer } from '@/platform/videoSite'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { PageBackIcon } from '@/ui/media/PageBackIcon'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useOrientation } from '@/ui/navigation/useOrientation'
import { UnknownVideo } from './UnknownVideo'
import { playerAddress, storedVideoId } from './videoLinks'

export const playerHeight = isIpad ? 500 : 300

/** Plays a video of the video site. */
export function PlayYoutubeVideo({ navigation, route }: ScreenProps<'PlayYoutubeVideo'>) {
  const id = storedVideoId(route.params.originalFile)
  const [isFull, setIsFull] = useState<boolean>()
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
      <PageBackIcon onPress={() => closePage(navigation, route.key)} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', backgroundColor: '#191919' } })
