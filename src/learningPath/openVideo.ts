import { LearningPathType } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** Plays a video of a course over the page, or on a page of its own when it lies at an outside site. */
export function openVideo(navigation: AppNavigation, { type, file }: LearningPathItemRecord) {
  const address = file?.originalFile
  if (!address) return
  if (type === LearningPathType.YOUTUBE_VIDEO) push(navigation, 'PlayYoutubeVideo', { originalFile: address })
  else
    observables.triggerShowVideoPlayerModalObservable({
      videoUri: address,
      videoTitle: '',
      allowPictureInPicture: false,
    })
}
