/*
 * Builds the scrolling information page of a recorded course from one course record. The published
 * contents of its learning path are the rows of an animated list, and the other sections sit in
 * that list's header and footer, so everything below the cover scrolls as one. The scroll position
 * flows through one animated value into the cover header. The reader's role decides on the join
 * controls, the enrollment section, the FAQ and the share control, while archiving starts from a
 * menu entry and goes on in a dialog that local state holds open.
 */
import { mayInCourse } from '@/core/user/rights'
import { useState } from 'react'
import { Animated, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ExitClassroomControlls, InfoMenu, ShareClassroom } from '@/classroom'
import { ArchiveCourse } from '@/courses/ArchiveCourse'
import { CourseFileRow } from '@/courses/info/CourseFileRow'
import { EnrollmentControl } from '@/courses/info/EnrollmentControl'
import { FaqDetails } from '@/courses/info/FaqDetails'
import { fileKinds } from '@/courses/info/fileKinds'
import { JoinControls } from '@/payments'
import { Section } from '@/courses/info/Section'
import { CourseRatings } from '@/courses/reviews/CourseRatings'
import { CourseRole } from '@/core/common/enums'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { colors, column, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { MarkedText } from '@/ui/MarkedText'
import { useRoomForFloating } from '@/ui/navigation/foot'
import { Screen } from '@/ui/Screen'
import { CourseKeyFeatures } from './CourseKeyFeatures'
import { CoverHeader } from './CoverHeader'
import { isPublished } from '@/learningPath/modules'
import { LearningPathContent } from './LearningPathContent'
import { useRecordedCourseEntries } from './useRecordedCourseEntries'

/**
 * Looked up once when the module loads. The `!` relies on `fileKinds` having an entry whose field
 * is 'video'; without one, `CourseFileRow` would be handed undefined as its kind.
 */
const videoKind = fileKinds.find(({ field }) => field === 'video')!

/** The information page of a recorded course. */
export function RecordedCourseInfo({ course }: { course: CourseRecord }) {
  // A record without a role counts as a guest on this page. The menu hook and the child components
  // get the record itself, so the default does not reach them.
  const { role = CourseRole.GUEST, highlight, learningPath, description, faq } = course
  const words = useWords()
  const [isArchiving, setIsArchiving] = useState(false)
  // The archive entry of the menu does no more than open the `ArchiveCourse` dialog through this
  // callback.
  const entries = useRecordedCourseEntries(course, () => setIsArchiving(true))
  const { bottom } = useSafeAreaInsets()
  // One set lives as long as the page. The list unmounts rows far outside its window, so whatever
  // is noted here outlasts the single row, which state inside the row would not. Changing the set
  // redraws nothing by itself.
  const [unfolded] = useState(() => new Set<Id>())
  // Held in state so that each render uses the same value. A new one per render would start at 0
  // again and lose the position that `onScroll` wrote into it.
  const [offset] = useState(() => new Animated.Value(0))
  // Counts only for readers who are no guests: they have no footer, so the list itself must end
  // above the safe area and whatever floats. With a bottom inset of 34 and a room of 60 their
  // padding is `space.xl` + 94; for a guest it is `space.xl` alone, as the join controls stand
  // below.
  const room = useRoomForFloating()
  const isGuest = role === CourseRole.GUEST
  // Whoever runs the course sees the video row even without a thumbnail; others see it only when
  // there is one.
  const runs = mayInCourse(role, 'run')
  // The remaining roles get no FAQ section here. Those who run the course reach the questions
  // through the menu entry instead.
  const readsFaq = isGuest || role === CourseRole.SUBSCRIBER || role === CourseRole.ANALYST
  // Unpublished contents are left out for each role, so the empty text appears both without a
  // learning path and with one that has nothing published.
  const contents = (learningPath?.contents ?? []).filter(isPublished)
  return (
    <Screen toEdges ground={colors.ground} footer={isGuest && <JoinControls course={course} />}>
      <CoverHeader course={course} offset={offset} />
      <Animated.FlatList
        style={styles.page}
        contentContainerStyle={[styles.column, { paddingBottom: space.xl + (isGuest ? 0 : bottom + room) }]}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: false,
        })}
        data={contents}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <View style={styles.item}>
            <LearningPathContent content={item} course={course} unfolded={unfolded} />
          </View>
        )}
        initialNumToRender={10}
        windowSize={5}
        ListHeaderComponent={
          <View style={styles.sections}>
            <CourseKeyFeatures course={course} />
            {(runs || !!course.video?.thumbnail) && (
              <Section>
                <CourseFileRow course={course} kind={videoKind} />
              </Section>
            )}
            {!!highlight?.highlights?.length && (
              <Section title={`What will you get from this ${words.course_small}`}>
                {highlight.highlights.map((line, at) => (
                  <View key={at} style={styles.line}>
                    <Icon name="checkmark" size={20} color={colors.success} />
                    <Text style={[text.body, styles.page]}>{line}</Text>
                  </View>
                ))}
              </Section>
            )}
            <Text style={[text.strong, styles.contents]} accessibilityRole="header">
              {words.course} Contents
            </Text>
          </View>
        }
        ListEmptyComponent={
          <View style={styles.item}>
            <Text style={styles.missing}>No Contents Available</Text>
          </View>
        }
        ListFooterComponent={
          <View style={styles.sections}>
            <View style={styles.end} />
            <Section title={`About this ${words.course_small}`}>
              {description ? (
                <Text style={text.body}>
                  <MarkedText text={description} />
                </Text>
              ) : (
                <Text style={styles.missing}>Not provided</Text>
              )}
            </Section>
            {runs && <EnrollmentControl course={course} />}
            <CourseRatings course={course} />
            <InfoMenu entries={entries} />
            {readsFaq && !!faq?.length && <FaqDetails course={course} />}
            {!isGuest && <ShareClassroom classroom={course} course />}
            <ExitClassroomControlls classroom={course} course />
          </View>
        }
      />
      <ArchiveCourse course={course} visible={isArchiving} onClose={() => setIsArchiving(false)} />
    </Screen>
  )
}

/**
 * The white box holds together only while the title stays the last child of the list's header and
 * `end` the first of its footer. Anything put between them and the rows, a margin included, would
 * let the ground show through.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { width: '100%', maxWidth: column, alignSelf: 'center', padding: space.l },
  sections: { gap: space.l },
  /** The contents are one white box with their title: its top, its rows and its end. */
  contents: {
    overflow: 'hidden',
    padding: space.l,
    paddingBottom: 0,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
    backgroundColor: colors.surface,
  },
  item: { paddingHorizontal: space.l, paddingTop: space.m, backgroundColor: colors.surface },
  end: {
    height: radius.l,
    borderBottomLeftRadius: radius.l,
    borderBottomRightRadius: radius.l,
    backgroundColor: colors.surface,
  },
  line: { flexDirection: 'row', gap: space.s },
  missing: { ...text.small, fontStyle: 'italic' },
})
