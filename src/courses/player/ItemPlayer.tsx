import { useState } from 'react'
import { LearningPathType } from '@/core/common/enums'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { resumeAt } from '@/learningPath/contents'
import { useSteadyFile } from '@/ui/files/useSteadyFile'
import { LearningPathContentPlayer } from './LearningPathContentPlayer'
import { LearningPathYoutubePlayer } from './LearningPathYoutubePlayer'
import { PlayerNotice } from './PlayerNotice'
import type { OnReport } from './watchReports'

interface Props {
  item: LearningPathItemRecord
  height: number
  isFullScreen: boolean
  /** The player of the video site stays covered until it is ready. */
  isCovered: boolean
  onFullScreenToggled(isFull: boolean): void
  onUpdateVideoDuration: OnReport
  /** Gets another address for a video that couldn't be played. */
  onRetry?(): void
}

/** The player that a video of a course needs: each video starts with a new one. */
export const ItemPlayer = (props: Props) => <Player key={props.item.id} {...props} />

/** Addresses end after a while: what couldn't be played is tried again as soon as there is another one. */
function Player({ onRetry, ...props }: Props) {
  const address = props.item.file?.originalFile ?? ''
  const [failed, setFailed] = useState<string>()
  const [round, setRound] = useState(0)
  if (failed !== undefined && failed !== address) {
    setFailed(undefined)
    setRound(round + 1)
  } else if (failed !== undefined) {
    return (
      <PlayerNotice
        text="This video could not be played"
        retry={() => {
          setFailed(undefined)
          onRetry?.()
        }}
      />
    )
  }
  return <Film key={round} {...props} onFailed={setFailed} />
}

/** Keeps the address that it has begun with: each time the course is read, the same film comes under another one. */
function Film({
  item,
  height,
  isFullScreen,
  isCovered,
  onFailed,
  ...on
}: Omit<Props, 'onRetry'> & { onFailed(address: string): void }) {
  const address = useSteadyFile(item.file)?.originalFile ?? ''
  const totalDuration = Number(item.duration ?? 0)
  return item.type === LearningPathType.YOUTUBE_VIDEO ? (
    <LearningPathYoutubePlayer
      source={address}
      watchDuration={resumeAt(item)}
      totalDuration={totalDuration}
      height={height}
      isLoadingYoutubePlayer={isCovered}
      onUpdateVideoDuration={on.onUpdateVideoDuration}
    />
  ) : (
    <LearningPathContentPlayer
      source={{ uri: address }}
      currentDuration={resumeAt(item)}
      totalDuration={totalDuration}
      isFullScreen={isFullScreen}
      onFailed={() => onFailed(address)}
      {...on}
    />
  )
}
