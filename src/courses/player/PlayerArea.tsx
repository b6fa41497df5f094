/*
 * Chooses what fills the top of the page from the state of path, and sizes the box for it.
 * PlayerArea settles the height, then Contents goes through the states one by one and returns the
 * first that fits. Presses mostly call methods of path, whose changed state makes the next render
 * choose again.
 */
import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { isVideo } from '@/learningPath/modules'
import { LearningPathType } from '@/core/common/enums'
import { isOffline } from '@/core/services/failure'
import { PurchaseCourseModuleScreen } from '@/payments'
import type { CourseRecord } from '@/records/course'
import { CircularLoader } from '@/ui/CircularLoader'
import { space } from '@/ui/design'
import { AssessmentPreview } from './AssessmentPreview'
import { CompletionNotice } from './CompletionNotice'
import { ItemPlayer } from './ItemPlayer'
import { boxHeight } from './playerBox'
import { PlayerNotice } from './PlayerNotice'
import type { LearningPath } from './useLearningPath'
import { VideoCover } from './VideoCover'

interface Props {
  course: CourseRecord
  path: LearningPath
  isFullScreen: boolean
  onFullScreenToggled(isFull: boolean): void
  onViewCertificate(): void
}

/** What stands at the top of a student's page: a video, an assessment, an offer, or the end of the course. */
export function PlayerArea({ course, path, isFullScreen, onFullScreenToggled, onViewCertificate }: Props) {
  const { height } = useWindowDimensions()
  // Keeps the box to two thirds of a low window: one 390 high allows at most 260, whatever
  // boxHeight is.
  const low = Math.min(boxHeight, height / 1.5)
  // True for a video at each stage, its cover, loader and notice included, so the box doesn't
  // change its height when play is pressed.
  const isPlayer = !path.isComplete && !path.isLocked && !!path.content && isVideo(path.content)
  // Words and buttons need more room when letters are large.
  const size = isPlayer ? { height: low } : { minHeight: low, paddingVertical: space.s }
  return (
    <View style={[styles.area, isFullScreen ? styles.full : size]}>
      <Contents
        course={course}
        path={path}
        isFullScreen={isFullScreen}
        onFullScreenToggled={onFullScreenToggled}
        onViewCertificate={onViewCertificate}
      />
    </View>
  )
}

/**
 * The order of the checks matters. A complete course shows its notice even if the item behind it
 * is locked, and a locked item shows the offer before its content is looked at.
 */
function Contents({ course, path, isFullScreen, onFullScreenToggled, onViewCertificate }: Props) {
  const { content, module } = path
  const { height } = useWindowDimensions()
  const [isCovered, setIsCovered] = useState(false)
  if (path.isComplete) {
    return (
      <CompletionNotice
        course={course}
        onWatchAgain={path.watchAgain}
        onViewCertificate={onViewCertificate}
      />
    )
  }
  if (path.isLocked) return <PurchaseCourseModuleScreen course={course} learningPathModule={module} />
  if (!content || !module) return <Text style={styles.text}>No Video or Assessment Available!</Text>
  const isFilm = isVideo(content)
  // Stands before the checks for failure and loading: neither is shown for a video that nobody has
  // asked for yet. An assessment has no cover and goes straight on.
  if (isFilm && !path.isPlaying) {
    const play = () => {
      // Settled on the press and kept here, because the player may be mounted only later, after
      // the loader, and takes the value as its first state.
      setIsCovered(content.type === LearningPathType.YOUTUBE_VIDEO)
      path.play()
    }
    return <VideoCover item={content} onPress={play} />
  }
  // Comes before the loader, so a failure and its retry show even if isPreparing is still set.
  if (path.failed) {
    return (
      <PlayerNotice
        text={isOffline(path.failed) ? 'No Internet! Check your connection.' : 'This could not be loaded'}
        retry={path.retry}
      />
    )
  }
  if (path.isPreparing) return <CircularLoader size="large" color="#fff" />
  if (!isFilm) {
    return (
      <AssessmentPreview
        learningPathContent={content}
        course={course}
        learningPathModule={module}
        onSkipAssessment={path.skip}
      />
    )
  }
  return (
    <View style={styles.player}>
      <ItemPlayer
        item={content}
        height={isFullScreen ? height : boxHeight}
        isFullScreen={isFullScreen}
        isCovered={isCovered}
        onFullScreenToggled={onFullScreenToggled}
        onUpdateVideoDuration={path.updateVideoDuration}
        onRetry={path.retry}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: '#000' },
  full: { flex: 1 },
  text: { paddingHorizontal: space.xl, fontSize: 15, lineHeight: 20, textAlign: 'center', color: '#fff' },
  player: { flex: 1, alignSelf: 'stretch' },
})
