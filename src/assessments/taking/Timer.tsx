import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { convertDuration } from '@/core/common/durations'
import { colors, radius, space } from '@/ui/design'
import { Icon } from '@/ui/Icon'

interface Props {
  /** In seconds; without one there is all the time in the world. */
  duration?: number
  /** Stops it for good, with the time that was left. */
  stopped: boolean
  onTimeout(): void
}

/** How long an assessment may still take. */
export function Timer({ duration = 0, stopped, onTimeout }: Props) {
  const [left, setLeft] = useState(duration)
  const tick = useEffectEvent(() => {
    const next = Math.max(0, left - 1)
    setLeft(next)
    if (!next) onTimeout()
  })
  useEffect(() => {
    if (stopped || left <= 0) return
    const timer = setTimeout(() => tick(), 1000)
    return () => clearTimeout(timer)
  }, [left, stopped])
  if (left === duration) return null
  return (
    <View style={styles.box}>
      <Icon name="time-outline" size={18} color={colors.danger} />
      <Text style={styles.time} accessibilityRole="timer" accessibilityLabel="Time left">
        {convertDuration(left)}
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
