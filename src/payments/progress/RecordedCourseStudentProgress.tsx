/*
 * Shows staff one student's way through a recorded course: a head with percentage and counts, then
 * the contents, each of which opens on a press. The figures come from the learning path handed
 * over with the route, while the course is read from the cache and can be absent. While the page
 * is open it sets the app's shared current content to the first item of this path, and gives back
 * the former one on leaving. What a press opens depends on the item's type and on whether the
 * student has a result for it.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { LearningPathContents } from '@/learningPath/LearningPathContents'
import { openVideo } from '@/learningPath/openVideo'
import { useRecord } from '@/core/kept/cache'
import { ClassroomPackage, ClassroomPaymentType, LearningPathType } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { StudentHead } from '@/payments/StudentHead'
import { questionsPage } from '@/learningPath/questionsPage'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { colors, radius, space, text } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { useMoves } from '@/ui/navigation/useMoves'
import { progressOf } from './progress'

/** How far one student has come through a recorded course, for its staff. */
export function RecordedCourseStudentProgress({ route }: ScreenProps<'RecordedCourseStudentProgress'>) {
  const moves = useMoves()
  const { subscriber, courseId } = route.params
  const { learningPath } = subscriber
  const course = useRecord('course', courseId)
  // Worked out once, when the page opens. This also keeps first the same object from render to
  // render, so the effect below doesn't run again each time.
  const [{ first, total, completed, percent }] = useState(() => progressOf(learningPath))

  // The list opens with the modules of what is current; the page below has its own.
  useEffect(() => {
    // Must be read before the next line replaces it, as the clean-up hands exactly this value back
    // to the page below.
    const before = observables.getCurrentLearningPathContentObservable().value
    observables.triggerCurrentLearningPathContentObservable(first ?? { id: '' })
    return () => observables.triggerCurrentLearningPathContentObservable(before)
  }, [first])

  // Everything but an assessment goes to openVideo. An assessment with a result opens the
  // student's answers, and one without a result opens its questions.
  function open(item: LearningPathItemRecord) {
    const { type, result } = item
    if (type !== LearningPathType.ASSESSMENT) return openVideo(moves, item)
    if (result)
      return moves.goTo('AssessmentParticipantAnswers', {
        assessment: item,
        participant: result,
        userResult: true,
        isClassroomAssessment: false,
        isAdmin: true,
      })
    // The questions page is built from the course record, so a press does nothing while that
    // record isn't there.
    if (course) moves.goTo('AssessmentQuestions', questionsPage(course, item, true))
  }
  // The paid amount is shown only where the course is sold once as a whole. A free course is left
  // out even if its payment type says so, and nothing is shown before the course is known.
  const isSoldWhole =
    !!course &&
    course.paymentPlan !== ClassroomPackage.FREE &&
    course.paymentType === ClassroomPaymentType.ENTIRE_COURSE
  return (
    <Screen scroll title="Progress" ground={colors.ground}>
      <View style={styles.card}>
        <StudentHead student={subscriber} role={course?.role} />
        <View style={styles.progress}>
          <Text style={styles.percent}>{percent}%</Text>
          <View style={styles.track}>
            <View style={[styles.share, { width: `${percent}%` }]} />
          </View>
        </View>
        <View style={styles.counts}>
          <Text style={text.small}>
            Total Contents : <Text style={styles.count}>{total}</Text>
          </Text>
          <Text style={text.small}>
            Completed : <Text style={styles.count}>{completed}</Text>
          </Text>
        </View>
        {isSoldWhole && (
          <Text style={text.small}>
            Total Paid Amount :{' '}
            <Text style={styles.count}>
              {learningPath?.payment?.currency ?? course.currency} {learningPath?.payment?.paidAmount ?? 0}
            </Text>
          </Text>
        )}
      </View>
      {learningPath?.contents?.length ? (
        <View style={styles.list}>
          <LearningPathContents
            contents={learningPath.contents}
            courseId={courseId}
            isAdmin
            showProgressInDetails
            hideResourceItem
            isLearningPathPurchased={learningPath.paid}
            onItemPressed={open}
          />
        </View>
      ) : (
        <Notice icon="folder-open-outline" text="No Contents Available" />
      )}
    </Screen>
  )
}

/**
 * The track hides what overflows, which gives the square-edged share inside it rounded ends. The
 * least width of the percentage keeps the bar from shifting between figures such as 5% and 50%.
 */
const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  /** Its rows have their own margins. */
  list: { gap: space.s, padding: space.s, borderRadius: radius.l, backgroundColor: colors.surface },
  progress: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  percent: {
    ...text.strong,
    minWidth: 52,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    textAlign: 'center',
    color: colors.accent,
    backgroundColor: colors.ground,
  },
  track: { flex: 1, height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.line },
  share: { height: 8, backgroundColor: colors.primary },
  counts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.l },
  count: { fontWeight: '700', color: colors.ink },
})
