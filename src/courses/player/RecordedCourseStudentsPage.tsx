/*
 * Puts the player, the details and the contents of a course on one page and decides what going
 * back means. useLearningPath holds which item is shown and whether it plays; PlayerArea and the
 * list below both work on that one path, so a press in the list changes the player above. The page
 * itself adds the state of full screen, unfolded details and the feedback sheet. It starts behind
 * a loader, and the end of the first load calls path.restart() once.
 */
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ArchiveBanner } from '@/classroom'
import { getAttemptKnownObservable } from '@/assessments/attempts/attemptKnown'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import { AppStatusBar } from '@/ui/AppStatusBar'
import type { Load } from '@/ui/data/useLoad'
import { colors, column, space, text, touch } from '@/ui/design'
import { PageBackIcon } from '@/ui/media/PageBackIcon'
import { useBack } from '@/ui/navigation/back'
import { useBareScreen, useRoomForFloating } from '@/ui/navigation/foot'
import { useOrientation } from '@/ui/navigation/useOrientation'
import { useReviewCount } from '@/courses/reviews/CourseRatings'
import { Sheet } from '@/ui/Sheet'
import { AddFeedbackRating } from './AddFeedbackRating'
import { CourseLpDetails } from './CourseLpDetails'
import { LearningPathContents } from '@/learningPath/LearningPathContents'
import { LoaderScreen } from './LoaderScreen'
import { hasStarted } from './pathState'
import { PlayerArea } from './PlayerArea'
import { mayAsk, readPrompts } from './ratePrompt'
import { useLearningPath } from './useLearningPath'

interface Props {
  course: CourseRecord
  /**
   * Either current or failed ends the first wait; reload is called again when the network returns
   * or an attempt becomes known.
   */
  load: Pick<Load<CourseRecord>, 'current' | 'failed' | 'reload'>
  onLeave(): void
}

/** A student's page of a recorded course: the player, and below it all that the course holds. */
export function RecordedCourseStudentsPage({ course, load, onLeave }: Props) {
  const { id, learningPath, archive, myRating } = course
  const { course: word } = useWords()
  const { top, bottom } = useSafeAreaInsets()
  const path = useLearningPath(course, load.reload)
  const [wantsFullScreen, setIsFullScreen] = useState(false)
  // It ends with the film: neither a test nor the end of the course has a button to leave it.
  const isFullScreen = wantsFullScreen && path.playsFilm
  // Clears the wish as well, or the next film would jump to full screen by itself. Setting state
  // while rendering is allowed here because the condition is false in the render that follows.
  if (wantsFullScreen && !path.playsFilm) setIsFullScreen(false)
  useBareScreen(isFullScreen)
  const room = useRoomForFloating()
  // Also set by the button for the certificate, which unfolds the details. While they are unfolded
  // the list of contents is not rendered.
  const [isExpanded, setIsExpanded] = useState(false)
  // Closing the sheet brings the student back to the page; cancelling the form inside it leaves
  // the course.
  const [isAsking, setIsAsking] = useState(false)
  // Follows isFullScreen rather than the wish, so the page turns upright again as soon as the film
  // gives way to something else.
  useOrientation(isFullScreen ? 'free' : 'portrait')
  const reviews = useReviewCount(course)

  // Where the student goes on is decided by a course that was loaded just now. Later loads run behind what is shown.
  const [isLoading, setIsLoading] = useState(true)
  // Runs once, as isLoading never becomes true again. A failed load ends the wait too, and the
  // page then works with the course it was given.
  if (isLoading && (load.current || load.failed)) {
    setIsLoading(false)
    path.restart()
  }
  // The first value that arrives only sets this mark. With true, false, true in a row, the last
  // one alone reloads; the course is being loaded anyway when the first comes.
  const isKnown = useRef(false)
  useObservable(observables.getInternetReachableObservable, (isReachable) => {
    if (isReachable && isKnown.current) load.reload()
    isKnown.current = true
  })

  // The result of an assessment came from elsewhere.
  useObservable(getAttemptKnownObservable, load.reload)

  // Goes back one step at a time: from the loader straight out, from full screen to the page, and
  // from the page out or to the question.
  async function onBackPress() {
    // Nothing can be asked over the loader, and a slow network must not keep anybody here.
    if (isLoading) return onLeave()
    if (isFullScreen) return setIsFullScreen(false)
    observables.triggerPlayerScreenChangeStateObservable()
    // The stored prompts are read only for a course that was begun and has a rating of exactly 0;
    // in other cases the student leaves without waiting for them.
    if (hasStarted(path.list) && myRating === 0 && mayAsk(await readPrompts(), id)) setIsAsking(true)
    else onLeave()
  }
  const back = () => void onBackPress()
  // Answers true at once, because onBackPress may still be waiting for the stored prompts and
  // can't say yet whether the page will be left.
  useBack(() => {
    back()
    return true
  })

  // Has to stay below the hooks: React needs the same hooks in the same order in each render, with
  // or without the loader.
  if (isLoading) return <LoaderScreen onBackPress={back} />
  return (
    <View style={[styles.page, { paddingTop: top }, isFullScreen && styles.black]}>
      <AppStatusBar backgroundColor="#000" />
      {!!archive && (
        <View style={styles.banner}>
          <ArchiveBanner record={course} what={word} />
        </View>
      )}
      <View style={isFullScreen && styles.fill}>
        <PlayerArea
          course={course}
          path={path}
          isFullScreen={isFullScreen}
          onFullScreenToggled={setIsFullScreen}
          onViewCertificate={() => setIsExpanded(true)}
        />
      </View>
      {!isFullScreen && (
        <View style={styles.below}>
          <CourseLpDetails
            learningPathContent={path.content}
            course={course}
            reviewsLength={reviews}
            isExpanded={isExpanded}
            onExpandToggled={setIsExpanded}
          />
          {!isExpanded && (
            <ScrollView
              style={styles.fill}
              contentContainerStyle={[styles.contents, { paddingBottom: bottom + space.l + room }]}
            >
              {path.contents.length ? (
                <LearningPathContents
                  contents={path.contents}
                  courseId={id}
                  onItemPressed={path.onItemPressed}
                  showProgressInThumbnail
                  isLearningPathPurchased={learningPath?.paid}
                  learningPathContentList={path.list}
                  isPlaying={path.isPlaying}
                />
              ) : (
                <Text style={styles.nothing}>No Contents Available</Text>
              )}
            </ScrollView>
          )}
        </View>
      )}
      <PageBackIcon onPress={back} />
      <Sheet visible={isAsking} title="Feedback" onClose={() => setIsAsking(false)}>
        <AddFeedbackRating course={course} reviewsLength={reviews} onCancelClicked={onLeave} />
      </Sheet>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  black: { backgroundColor: '#000' },
  fill: { flex: 1 },
  /** Beside the way back. */
  banner: { paddingLeft: touch + space.m, backgroundColor: colors.danger },
  below: { flex: 1, backgroundColor: colors.ground },
  contents: { width: '100%', maxWidth: column, alignSelf: 'center', gap: space.s, padding: space.m },
  nothing: { ...text.small, padding: space.xl, textAlign: 'center' },
})
