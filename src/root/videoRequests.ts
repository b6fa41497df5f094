/*
 * Frees the screen's orientation, then opens the requested video in the picture-in-picture player
 * without waiting for either call; a null or undefined request changes nothing.
 */
import type { VideoRequest } from '@/core/hubs/observables'
import { setOrientation } from '@/platform/orientation'
import { PipModule } from '@/ui/media/PipModule'

/** Any page asks for a video through the hub. */
export function onVideoRequest(request: VideoRequest | null | undefined) {
  if (!request) return
  const { videoUri, videoTitle, allowPictureInPicture } = request
  void setOrientation('free')
  void PipModule.openPipVideoPlayerActivity(videoUri, videoTitle, allowPictureInPicture)
}
