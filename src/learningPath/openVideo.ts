import { LearningPathType } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import type { LearningPathItemRecord } from '@/records/learningPath'
import type { Moves } from '@/ui/navigation/useMoves'

/** Plays a video of a course over the page, or on a page of its own when it lies at an outside site. */
export function openVideo(moves: Moves, { type, file }: LearningPathItemRecord) {
  const address = file?.originalFile
  if (!address) return
  if (type === LearningPathType.YOUTUBE_VIDEO) moves.push('PlayYoutubeVideo', { originalFile: address })
  else
    observables.triggerShowVideoPlayerModalObservable({
      videoUri: address,
      videoTitle: '',
      allowPictureInPicture: false,
    })
}
