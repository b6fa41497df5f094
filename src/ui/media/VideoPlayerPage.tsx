import { useEffect } from 'react'
import { closePage } from '@/ui/navigation/moves'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { onPipClose } from './PipModule'
import { VideoPlayer } from './VideoPlayer'

export function VideoPlayerPage({ navigation, route }: ScreenProps<'VideoPlayerPage'>) {
  const { videoUri, pictureInPicture } = route.params
  useEffect(() => onPipClose(() => closePage(navigation, route.key)), [navigation, route.key])
  useBack(() => {
    navigation.goBack()
    return true
  })
  return (
    <VideoPlayer
      source={{ uri: videoUri }}
      navigation={navigation}
      pictureInPicture={pictureInPicture}
      showBackButton
      onBackPress={navigation.goBack}
    />
  )
}
