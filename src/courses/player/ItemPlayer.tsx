import { LearningPathType } from '@/core/enums'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { resumeAt } from './contentList'
import { LearningPathContentPlayer } from './LearningPathContentPlayer'
import { LearningPathYoutubePlayer } from './LearningPathYoutubePlayer'
import type { OnReport } from './watchReports'

interface Props {
  item: LearningPathItemRecord
  height: number
  isFullScreen: boolean
  /** The player of the video site stays covered until it is ready. */
  isCovered: boolean
  onFullScreenToggled(isFull: boolean): void
  onUpdateVideoDuration: OnReport
}

/** The player that a video of a course needs: each video starts with a new one. */
export function ItemPlayer({ item, height, isFullScreen, isCovered, ...on }: Props) {
  const address = item.file?.originalFile ?? ''
  const totalDuration = Number(item.duration ?? 0)
  return item.type === LearningPathType.YOUTUBE_VIDEO ? (
    <LearningPathYoutubePlayer
      key={item.id}
      source={address}
      watchDuration={resumeAt(item)}
      totalDuration={totalDuration}
      height={height}
      isLoadingYoutubePlayer={isCovered}
      onUpdateVideoDuration={on.onUpdateVideoDuration}
    />
  ) : (
    <LearningPathContentPlayer
      key={item.id}
      source={{ uri: address }}
      currentDuration={resumeAt(item)}
      totalDuration={totalDuration}
      isFullScreen={isFullScreen}
      {...on}
    />
  )
}
