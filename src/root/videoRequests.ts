import type { VideoRequest } from '@/core/hubs/observables'
import { setOrientation } from '@/platform/orientation'
import { navigationRef, push } from '@/ui/navigation/moves'

/** Any page asks for a video through the hub; the player's own page shows it. */
export function onVideoRequest(request: VideoRequest | null | undefined) {
  if (!request) return
  void setOrientation('free')
  push(navigationRef, 'VideoPlayerPage', {
    videoUri: request.videoUri,
    pictureInPicture: request.allowPictureInPicture,
  })
}
