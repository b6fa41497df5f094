/*
 * Opens the player with the address from the route and ties its leaving to navigation. The back
 * button and the back action both go one step back, while the end of picture in picture closes
 * through moves.close.
 */
import { useEffect } from 'react'
import { useMoves } from '@/ui/navigation/useMoves'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { onPipClose } from './PipModule'
import { VideoPlayer } from './VideoPlayer'

export function VideoPlayerPage({ navigation, route }: ScreenProps<'VideoPlayerPage'>) {
  const moves = useMoves()
  const { videoUri, pictureInPicture } = route.params
  useEffect(() => onPipClose(() => moves.close()), [navigation, moves])
  useBack(() => {
    moves.back()
    return true
  })
  return (
    <VideoPlayer
      source={{ uri: videoUri }}
      navigation={navigation}
      pictureInPicture={pictureInPicture}
      showBackButton
      onBackPress={moves.back}
    />
  )
}
