/*
 * Counts an attempt down on the screen, speaks a few warnings and reports the end through
 * `onTimeout`. The attempt supplies `left` and `since`; each change of them starts a new countdown
 * or lets the clock rest, and each tick goes through `tell`.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { countDown, steadyNow } from '@/core/common/clock'
import { convertDuration, getAssessmentDuration } from '@/core/common/durations'
import { announce } from '@/platform/announce'
import { colors, radius, space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { timeLeft, type Attempt } from './attempt'

/** Seconds before the end at which those who can't see the clock hear of it. */
const warnings = [300, 60, 10]

interface Props {
  attempt: Pick<Attempt, 'left' | 'since'>
  onTimeout(): void
}

/** How long an assessment may still take. */
export function Timer({ attempt, onTimeout }: Props) {
  // The last second shown, which also tells `tell` which warnings were passed; undefined before
  // the first tick, when nothing is drawn.
  const [shown, show] = useState<number>()
  const { left, since } = attempt
  // An effect event sees the latest `shown` and `onTimeout` without restarting the countdown.
  // Going from 62 to 58 passes 60 and is announced; 57 after that is not.
  const tell = useEffectEvent((seconds: number) => {
    show(seconds)
    // A busy phone leaves out seconds.
    if (warnings.some((at) => seconds <= at && at < (shown ?? 0)))
      announce(`Time left: ${getAssessmentDuration(seconds)}`)
    if (!seconds) onTimeout()
  })
  useEffect(() => {
    // No limit, or resting while answers are sent: the last value stays on the screen.
    if (left === undefined || since === undefined) return
    return countDown(timeLeft({ left, since }, steadyNow()) / 1000, (seconds) => tell(seconds))
  }, [left, since])
  if (shown === undefined) return null
  return (
    <View style={styles.box}>
      <Icon name="time-outline" size={18} color={colors.danger} />
      <Text
        style={styles.time}
        accessibilityRole="timer"
        accessibilityLabel={`Time left: ${getAssessmentDuration(shown) || '0 seconds'}`}
      >
        {convertDuration(shown)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    backgroundColor: '#fdecee',
  },
  time: {
    fontSize: 16,
    lineHeight: 22,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: colors.danger,
  },
})
