/*
 * Draws the box that sums up a recorded course: total film time and number of films on one side,
 * the price on the other. The totals are worked out from the learning path at each render, and the
 * price parts come ready from coursePrice, so nothing is kept here.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Section } from '@/courses/info/Section'
import { getSecondsToHms } from '@/core/common/durations'
import { ClassroomPackage } from '@/core/common/enums'
import { useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import { colors, radius, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { coursePrice } from './coursePrice'
import { videoTotals } from '@/learningPath/modules'

/** How much there is to watch, and what it costs. */
export function CourseKeyFeatures({ course }: { course: CourseRecord }) {
  const words = useWords()
  const { count, seconds } = videoTotals(course.learningPath)
  return (
    <Section>
      <View style={styles.columns}>
        <View style={styles.features}>
          <Text style={text.strong}>This {words.course} Includes</Text>
          <Line icon="time-outline" words={`${getSecondsToHms(seconds)} of video`} />
          <Line icon="film-outline" words={`${count} video classes`} />
          <Line icon="phone-portrait-outline" words="Access on Android and iOS" />
        </View>
        <View style={styles.prices}>
          {course.paymentPlan === ClassroomPackage.FREE ? (
            <Text style={styles.price}>FREE</Text>
          ) : (
            <Price {...coursePrice(course)} />
          )}
        </View>
      </View>
    </Section>
  )
}

/**
 * The text takes the width that the icon leaves, so a long line wraps beside the icon.
 */
const Line = ({ icon, words }: { icon: IconName; words: string }) => (
  <View style={styles.line}>
    <Icon name={icon} size={18} color={colors.soft} />
    <Text style={[text.small, styles.words]}>{words}</Text>
  </View>
)

/**
 * Without a reduction the fee stands alone in the large style. With one, the fee is struck through
 * and the reduced price takes over that style, followed by the badge. The double negation matters:
 * an empty string or a zero left bare between the views would make React Native fail.
 */
const Price = ({ fee, reduced, off }: ReturnType<typeof coursePrice>) => (
  <>
    <Text style={reduced ? styles.former : styles.price}>{fee}</Text>
    {!!reduced && (
      <>
        <Text style={styles.price}>{reduced}</Text>
        <Text style={styles.off}>{off}</Text>
      </>
    )}
  </>
)

/**
 * Width left over is shared 2 to 1 between features and prices, and the prices wrap below when
 * both don't fit. The badge needs the hidden overflow for its round corners to show on iOS.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  features: { flexGrow: 2, flexShrink: 1, flexBasis: 150, gap: space.s },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { flex: 1 },
  prices: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.xs },
  price: { fontSize: 22, lineHeight: 28, fontWeight: 'bold', color: colors.warning },
  former: { ...text.body, textDecorationLine: 'line-through' },
  off: {
    ...text.note,
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderRadius: radius.s,
    overflow: 'hidden',
    fontWeight: '700',
    color: '#fff',
    backgroundColor: colors.success,
  },
})
