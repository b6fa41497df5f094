/*
 * Draws a header that names what plays and, when unfolded, the sections beneath it: the item's
 * description, the course, its ratings and a menu to reviews and certificates. Whether it is
 * unfolded is the parent's to keep; the header only reports the wish through `onExpandToggled`.
 * What belongs to the item may be missing, as nothing need be in the player, while the course is
 * needed throughout.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { InfoMenu } from '@/classroom'
import { Section } from '@/courses/info/Section'
import { isVideo } from '@/learningPath/modules'
import { RateButton } from '@/courses/reviews/RateButton'
import { RatingSummary } from '@/courses/reviews/RatingSummary'
import { CourseRole } from '@/core/common/enums'
import { useWords, useMe } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { colors, column, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { MarkedText } from '@/ui/MarkedText'
import { useMoves } from '@/ui/navigation/useMoves'
import { DetailsHeader } from './DetailsHeader'

interface Props {
  /** What is in the player. */
  learningPathContent?: LearningPathItemRecord
  course: CourseRecord
  reviewsLength: number
  /**
   * Held by the parent, so the view stays as it is until this prop changes.
   */
  isExpanded: boolean
  onExpandToggled(isExpanded: boolean): void
}

/** Names what plays; unfolded, it tells of the course, its ratings and the student's certificate. */
export function CourseLpDetails(props: Props) {
  const me = useMe()
  const { learningPathContent: item, course, reviewsLength, isExpanded, onExpandToggled } = props
  // A course that names no role is treated as one the user subscribes to; the role is only passed
  // on to the certificate page.
  const { id, name = '', description, language, enableCertificate, role = CourseRole.SUBSCRIBER } = course
  const moves = useMoves()
  const { bottom } = useSafeAreaInsets()
  const { course: word } = useWords()
  // Only a video lends its own name, and one without a name leaves the title empty. For an
  // assessment, or with nothing in the player, the title speaks of the course: with "Course" as
  // the word it reads "Course, Certificate Details" or "About Course".
  const title =
    item && isVideo(item)
      ? (item.name ?? '')
      : enableCertificate
        ? `${word}, Certificate Details`
        : `About ${word}`
  // Built once for both states, so that title, note and toggle are the same folded and unfolded.
  // The note is the item's description even where the title speaks of the course.
  const header = (
    <DetailsHeader
      title={title}
      note={item?.description}
      isExpanded={isExpanded}
      onExpandToggled={onExpandToggled}
    />
  )
  // Folded, the header stands alone without the page style, so it doesn't take up the space that
  // `flex: 1` would claim.
  if (!isExpanded) return header
  return (
    <View style={styles.page}>
      {header}
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={[styles.sections, { paddingBottom: bottom + space.l }]}
      >
        {!!item?.description && (
          <Section title="Description">
            <Text style={text.body}>{item.description}</Text>
          </Section>
        )}
        <Section title={`About ${word}`}>
          <Text style={text.strong}>{name}</Text>
          <View style={styles.line}>
            <Icon name="globe-outline" size={18} color={colors.soft} />
            <Text style={styles.language}>{language}</Text>
          </View>
          {!!description && (
            <Text style={text.body}>
              <MarkedText text={description} />
            </Text>
          )}
        </Section>
        <Section title="Ratings & Reviews">
          <View style={styles.ratings}>
            <RatingSummary course={course} reviews={reviewsLength} />
            <RateButton course={course} isRecordedCourse />
          </View>
        </Section>
        <InfoMenu
          entries={[
            {
              text: 'View All Reviews',
              icon: 'chatbubbles-outline',
              // Sends the id alone, not the record or the number of reviews held here.
              onPress: () => moves.goTo('Reviews', { courseId: id }),
            },
            !!enableCertificate && {
              text: 'View Certificates',
              icon: 'ribbon-outline',
              // Opens the certificate of the signed-in user, who goes along as the `subscriber`.
              // Without `enableCertificate` the list holds `false` in place of this entry.
              onPress: () =>
                moves.goTo('Certificate', {
                  subscriber: me,
                  courseId: id,
                  courseName: name,
                  courseRole: role,
                }),
            },
          ]}
        />
      </ScrollView>
    </View>
  )
}

/**
 * `sections` is as wide as the screen up to `column` and centred beyond that, while `scroll`
 * colours the full width behind it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  scroll: { flex: 1, backgroundColor: colors.ground },
  sections: { width: '100%', maxWidth: column, alignSelf: 'center', gap: space.m, padding: space.m },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  language: { ...text.small, fontWeight: '700' },
  ratings: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
  },
})
