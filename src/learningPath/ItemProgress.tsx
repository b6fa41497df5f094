/*
 * Three small displays of what a student did with an item: the amount paid, the result of an
 * assessment and the watched part of a video. They keep no state and draw what they are given. A
 * result counts as attended whatever its score, so 0 out of 20 still shows the check mark. The
 * watched share is a percentage: 0 reads as not watched, and the bar stops at 100, so 130 just
 * fills it.
 */
import { StyleSheet, Text, View } from 'react-native'
import { money } from '@/core/common/money'
import { variables } from '@/core/common/theme'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'

/** What a student paid for a module. */
export function PaidAmount({ item: { paid, payment } }: { item: LearningPathItemRecord }) {
  // An item marked as paid still shows nothing when its payment is absent or its amount is 0.
  if (!paid || !payment?.paidAmount) return null
  return <Text style={text.note}>Paid Amount : {money(payment.paidAmount, payment.currency, 'plain')}</Text>
}

/** Whether a student has taken an assessment, and how well. */
export const TakenChips = ({ item: { result, total } }: { item: LearningPathItemRecord }) => (
  <View style={styles.chips}>
    <View style={styles.chip}>
      <Icon name={result ? 'checkmark' : 'close'} size={14} color={result ? colors.success : colors.danger} />
      <Text style={text.note}>{result ? 'Attended' : 'Not Attended'}</Text>
    </View>
    {result && (
      <View style={styles.chip}>
        <Text style={text.note}>
          Score : {result.score}/{total}
        </Text>
      </View>
    )}
  </View>
)

/** How much of a video a student has watched, in whole percent. */
export const WatchedStrip = ({ share }: { share: number }) => (
  <View style={styles.strip}>
    <Icon name="play-circle-outline" size={16} color={colors.soft} />
    <Text style={text.note}>{share ? 'Video Watched' : 'Not Watched'}</Text>
    <View style={styles.track}>
      <View style={[styles.share, { width: `${Math.min(share, 100)}%` }]} />
    </View>
  </View>
)

/**
 * The track takes the width that the icon and the words leave, and the share is a percentage of
 * that track, not of the whole strip.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: colors.ground,
  },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    height: 30,
    paddingHorizontal: space.s,
  },
  track: { flex: 1, height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.line },
  share: { height: 4, backgroundColor: variables.primaryColor },
})
