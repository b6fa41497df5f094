/*
 * Shows a player box on top and, below it, either the course contents or the details of the chosen
 * video. The videos of the learning path are flattened into a list, and the id of the chosen one
 * decides what the cover, the player and the header show. Pressing a video plays it in place,
 * while pressing an assessment opens its questions on another screen. Full screen hides everything
 * but the player and its back icon, and both the chosen item and the full screen state are
 * announced through observables.
 */
import { mayInCourse } from '@/core/user/rights'
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { getLearningPathContentsAsList, isAssessment, positionOf } from '@/learningPath/contents'
import { DetailsHeader } from '@/courses/player/DetailsHeader'
import { ItemPlayer } from '@/courses/player/ItemPlayer'
import { LearningPathContents } from '@/learningPath/LearningPathContents'
import { isGone } from '@/courses/player/pathState'
import { boxHeight } from '@/courses/player/playerBox'
import { VideoCover } from '@/courses/player/VideoCover'
import { isPublished, isVideo } from '@/learningPath/modules'
import { CourseRole, LearningPathType } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { useWords } from '@/core/user/me'
import { questionsPage } from '@/learningPath/questionsPage'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Button } from '@/ui/Button'
import { colors, column, space, text } from '@/ui/design'
import { PageBackIcon } from '@/ui/media/PageBackIcon'
import { keyOf, loadAgain } from '@/core/kept/cache'
import { PipModule } from '@/ui/media/PipModule'
import { useMoves } from '@/ui/navigation/useMoves'
import { useBack } from '@/ui/navigation/back'
import { useRoomForFloating } from '@/ui/navigation/foot'
import { useOrientation } from '@/ui/navigation/useOrientation'

/** The contents of a recorded course for its staff, who can watch everything and get to the editor from here. */
export function CourseContents({ course }: { course: CourseRecord }) {
  const words = useWords()
  const { id, role, learningPath } = course
  const moves = useMoves()
  // Limits the player box to half the window: with a height of 600, the box gets at most 300. In
  // full screen the player is given the whole height.
  const { height } = useWindowDimensions()
  // Rebuilt when the learning path changes, not at each change of the flags below.
  const list = useMemo(() => getLearningPathContentsAsList(learningPath, isVideo), [learningPath])
  // Holds an id and not the item, so a reloaded course shows fresh data for the same video. It
  // starts with the first video and is undefined when there is none.
  const [chosen, choose] = useState(list[0]?.lpItem.id)
  const [isPlaying, setIsPlaying] = useState(false)
  const [isCovered, setIsCovered] = useState(false)
  const [isFullScreen, setIsFullScreen] = useState(false)
  const [isExpanded, setIsExpanded] = useState(false)
  const room = useRoomForFloating()
  // The screen may turn just while the video fills it; leaving full screen brings back portrait.
  useOrientation(isFullScreen ? 'free' : 'portrait')

  // Setting state during rendering makes React render again before the outdated choice is shown,
  // which an effect could not promise. The flags are reset too, so the first video, now chosen,
  // appears as a cover and does not start playing or stay in full screen by itself.
  if (isGone(list, chosen)) {
    choose(list[0]?.lpItem.id)
    for (const set of [setIsPlaying, setIsCovered, setIsFullScreen, setIsExpanded]) set(false)
  }
  // Undefined when the choice has no place in the list, and the box then says that there is no
  // video.
  const item = list[positionOf(list, chosen)]?.lpItem

  // Reads the latest item without making it a dependency of the effect. Listeners therefore hear
  // of a change of id, but not of each reload that brings a new object for the same video. Without
  // an item, a record with an empty id is sent.
  const publish = useEffectEvent(() =>
    observables.triggerCurrentLearningPathContentObservable(item ?? { id: '' }),
  )
  useEffect(() => publish(), [item?.id])
  // The cleanup also runs on leaving the page, so listeners are not left believing that a video
  // still fills the screen.
  useEffect(() => {
    observables.triggerContentPlayerFullscreenObservable(isFullScreen)
    return () => observables.triggerContentPlayerFullscreenObservable(false)
  }, [isFullScreen])
  // Undoes one layer at a time: full screen first, then the expanded details.
  useBack(() => {
    if (isFullScreen) setIsFullScreen(false)
    else if (isExpanded) setIsExpanded(false)
    // Tells whether this press was used up. The values are those from before the setters above, so
    // closing a layer still returns true.
    return isFullScreen || isExpanded
  })

  // Any floating player is asked to close first, so that two videos do not run at once. The call
  // is not awaited.
  function play({ id: wanted }: LearningPathItemRecord) {
    void PipModule.closePipVideoPlayerActivity()
    choose(wanted)
    setIsPlaying(true)
  }
  // The contents hold more than videos, but this list can lead to two places: an assessment goes
  // to its own screen, and whatever else is pressed is handed to the player.
  function onItemPressed(pressed: LearningPathItemRecord) {
    if (!isAssessment(pressed)) return play(pressed)
    moves.goTo('AssessmentQuestions', questionsPage(course, pressed, true))
  }
  // An analyst gets the same button to the same screen, but worded for looking and not for
  // changing.
  const verb = role === CourseRole.ANALYST ? 'View' : 'Edit'
  // The details are folded first, so that coming back shows the list of contents again.
  function openEditor() {
    setIsExpanded(false)
    moves.push('AddLearningPath', {
      courseId: id,
      learningPathId: learningPath?.id,
      isFromContentsPage: true,
    })
  }

  // A course may have no learning path yet; the empty list then leads to the note that there are
  // no contents.
  const contents = learningPath?.contents ?? []
  return (
    <View style={styles.page}>
      <View style={[styles.box, isFullScreen ? styles.fill : { height: Math.min(boxHeight, height / 2) }]}>
        {!item ? (
          <Text style={styles.none}>No Video Available!</Text>
        ) : isPlaying ? (
          <ItemPlayer
            item={item}
            height={isFullScreen ? height : boxHeight}
            isFullScreen={isFullScreen}
            isCovered={isCovered}
            onFullScreenToggled={setIsFullScreen}
            onUpdateVideoDuration={(kind) => kind === 'onEnd' && setIsPlaying(false)}
            onRetry={() => loadAgain(keyOf('course', id))}
          />
        ) : (
          <VideoCover
            item={item}
            onPress={() => {
              // A video of the site starts covered and an uploaded one does not. This is set
              // together with the play state, so the player gets both in its first render.
              setIsCovered(item.type === LearningPathType.YOUTUBE_VIDEO)
              play(item)
            }}
          />
        )}
      </View>
      {isFullScreen && (
        <>
          <AppStatusBar backgroundColor="#000" />
          <PageBackIcon onPress={() => setIsFullScreen(false)} />
        </>
      )}
      {!isFullScreen && item && (
        <DetailsHeader
          title={item.name ?? ''}
          note={item.description}
          isExpanded={isExpanded}
          onExpandToggled={setIsExpanded}
        />
      )}
      {!isFullScreen && isExpanded && item && (
        <ScrollView
          style={styles.below}
          contentContainerStyle={[styles.contents, { paddingBottom: space.m + room }]}
        >
          <Text style={text.strong}>Description</Text>
          <Text style={item.description ? text.body : styles.nothing}>
            {item.description || 'No description available'}
          </Text>
          <Button kind="outline" title={`${verb} Course Contents`} onPress={openEditor} />
        </ScrollView>
      )}
      {!isFullScreen && !(isExpanded && item) && (
        <ScrollView
          style={styles.below}
          contentContainerStyle={[styles.contents, { paddingBottom: space.m + room }]}
        >
          {mayInCourse(role, 'look') && (
            <View style={styles.row}>
              <Text style={[text.strong, styles.fill]}>{words.course} Contents</Text>
              <Button small kind="outline" title={verb} onPress={openEditor} />
            </View>
          )}
          {contents.some(isPublished) ? (
            <LearningPathContents
              contents={contents}
              courseId={id}
              isAdmin
              isCourseContentsPage
              showPriceDetails
              isPlaying={isPlaying}
              onItemPressed={onItemPressed}
            />
          ) : (
            <Text style={styles.nothing}>No Contents Available</Text>
          )}
        </ScrollView>
      )}
    </View>
  )
}

/**
 * The box clips what is larger than itself, which matters because the player is given boxHeight
 * even where half the window is less.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  box: { alignItems: 'stretch', justifyContent: 'center', overflow: 'hidden', backgroundColor: '#000' },
  fill: { flex: 1 },
  none: { textAlign: 'center', fontSize: 15, color: '#fff' },
  below: { flex: 1, backgroundColor: colors.ground },
  contents: { width: '100%', maxWidth: column, alignSelf: 'center', gap: space.s, padding: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 50 },
  nothing: { ...text.small, padding: space.l, textAlign: 'center' },
})
