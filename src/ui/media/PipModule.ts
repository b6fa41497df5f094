import { navigationRef, push } from '@/ui/navigation/moves'

const open = new Set<() => void>()

/** The page that plays a video says here how it is closed. */
export function onPipClose(close: () => void): () => void {
  open.add(close)
  return () => void open.delete(close)
}

/** The full-screen video player. It is a page of the app, which as a whole can shrink into a small window. */
export const PipModule = {
  async openPipVideoPlayerActivity(videoUri: string, _videoTitle: string, pictureInPicture: boolean) {
    push(navigationRef, 'VideoPlayerPage', { videoUri, pictureInPicture })
  },
  /** Before anything else that needs the screen or the sound. */
  async closePipVideoPlayerActivity() {
    for (const close of open) close()
  },
}
