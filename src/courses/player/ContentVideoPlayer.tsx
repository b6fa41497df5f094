/*
 * Shows a cover first and, once that is pressed, the player in its place, with name and
 * description below. Full screen is a state of this same page and not another route: it drops the
 * words, lets the box fill the page and frees the orientation. The icon on the page and the back
 * press of the device share one handler, so they agree on what going back means.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isVideo } from '@/learningPath/modules'
import { LearningPathType } from '@/core/common/enums'
import { isIpad } from '@/platform/os'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { column, space, text } from '@/ui/design'
import { PageBackIcon } from '@/ui/media/PageBackIcon'
import { useMoves } from '@/ui/navigation/useMoves'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useOrientation } from '@/ui/navigation/useOrientation'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { ItemPlayer } from './ItemPlayer'
import { VideoCover } from './VideoCover'

const boxHeight = isIpad ? 500 : 227
/**
 * Stands outside the component so that the player gets the same function on every render.
 */
const keepNothing = () => undefined

/** Plays one video of a course on a page of its own; nobody is told how far it was watched. */
export function ContentVideoPlayer({ route }: ScreenProps<'ContentVideoPlayer'>) {
  const moves = useMoves()
  const { content } = route.params
  // Goes from false to true and never back, so the cover doesn't return while the page is open.
  const [isPlaying, setIsPlaying] = useState(false)
  const [isFullScreen, setIsFullScreen] = useState(false)
  const { top, bottom } = useSafeAreaInsets()
  // Follows the window, so the player gets a new height when the device is turned in full screen.
  const { height } = useWindowDimensions()
  useOrientation(isFullScreen ? 'free' : 'portrait')
  // Two steps in full screen: the first press only folds the player back into its box, the second
  // closes the page.
  const back = () => (isFullScreen ? setIsFullScreen(false) : moves.close())
  // Returns true in either case, since `back` has already done all that the press should do.
  useBack(() => {
    back()
    return true
  })
  return (
    <View style={[styles.page, { paddingTop: top }, isFullScreen && styles.black]}>
      <AppStatusBar backgroundColor="#000" />
      <View style={[styles.black, isFullScreen ? styles.fill : { height: boxHeight }]}>
        {!isPlaying ? (
          <VideoCover item={content} onPress={() => setIsPlaying(true)} />
        ) : (
          isVideo(content) && (
            <ItemPlayer
              item={content}
              height={isFullScreen ? height : boxHeight}
              isFullScreen={isFullScreen}
              isCovered={content.type === LearningPathType.YOUTUBE_VIDEO}
              onFullScreenToggled={setIsFullScreen}
              onUpdateVideoDuration={keepNothing}
            />
          )
        )}
      </View>
      {!isFullScreen && (
        <ScrollView contentContainerStyle={[styles.words, { paddingBottom: bottom + space.l }]}>
          <Text style={text.strong}>{content.name}</Text>
          {!!content.description && (
            <ViewMoreText text={content.description} numberOfLines={8} textStyle={text.small} />
          )}
        </ScrollView>
      )}
      <PageBackIcon onPress={back} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#f5f5f5' },
  black: { backgroundColor: '#000' },
  fill: { flex: 1 },
  words: { width: '100%', maxWidth: column, alignSelf: 'center', gap: space.s, padding: space.l },
})
