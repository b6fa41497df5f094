/*
 * Shows when an offline assessment was created and conducted, how many took part, and its full
 * score. A date that is missing is left out, and so is the number of participants when it isn't
 * passed.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getDateAndTime } from '@/core/common/times'
import type { AssessmentRecord } from '@/records/work'
import { colors, inColumn, space, text } from '@/ui/design'

interface Props {
  assessment: AssessmentRecord
  /** When the marks are there. */
  participants?: number
}

/** What an assessment was that was held offline. */
export const OfflineSummary = ({ assessment: { time, pTime, total }, participants }: Props) => (
  <View style={styles.box}>
    <View style={styles.facts}>
      {!!time && <Fact label="Created On :" value={getDateAndTime(time)} />}
      {!!pTime && <Fact label="Conducted On :" value={getDateAndTime(pTime)} />}
      {participants !== undefined && <Fact label="Participants :" value={participants} />}
    </View>
    <Fact label="Score :" value={total ?? ''} />
  </View>
)

/**
 * Takes numbers as they are, so 0 participants is still written out.
 */
const Fact = ({ label, value }: { label: string; value: string | number }) => (
  <Text style={text.small}>
    {label} <Text style={styles.value}>{value}</Text>
  </Text>
)

/**
 * The facts take up the free width, which moves the score to the far end.
 */
const styles = StyleSheet.create({
  box: {
    ...inColumn,
    flexDirection: 'row',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    backgroundColor: colors.surface,
  },
  facts: { flex: 1, gap: 2 },
  value: { fontWeight: '600', color: colors.ink },
})
