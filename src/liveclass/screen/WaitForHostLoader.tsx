/*
 * Shows a dimmed cover with a clock that runs from 01 : 59 to 00 : 00, and calls
 * onTimeoutCompleted one second after that. The countdown starts on mounting and is never
 * restarted by a new render, so a fresh wait needs a fresh mount. Ending the class is left to the
 * caller.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { countDown } from '@/core/common/clock'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { SizeButton } from './SizeButton'

/** In seconds: how long a class waits for its host. */
const patience = 119

/**
 * Keeps both parts of the clock two digits wide: 65 seconds left give 1 and 5, shown as 01 : 05.
 */
const two = (n: number) => String(n).padStart(2, '0')

interface Props {
  onTimeoutCompleted(): void
  /**
   * Besides enlarging icon and text, it decides whether a touch on the cover is passed on to the
   * class screen.
   */
  fullScreenLiveRoom: boolean
  showExpandButton: boolean
}

/** Covers the class while its host is away, and counts down to its end. */
export function WaitForHostLoader({ onTimeoutCompleted, fullScreenLiveRoom, showExpandButton }: Props) {
  const [left, setLeft] = useState(patience)
  // Lets the countdown, whose effect runs only on mounting, call the newest callback. As a
  // dependency, a callback made anew by each render would set the clock back to the start.
  const end = useEffectEvent(onTimeoutCompleted)
  // The last second is seen, too.
  useEffect(() => countDown(patience + 1, (next) => (next ? setLeft(next - 1) : end())), [])
  return (
    <View
      style={styles.cover}
      onTouchEnd={() => fullScreenLiveRoom && ClassroomPageObservables.triggerLiveClassScreenTouchObserver()}
    >
      <View style={styles.row} accessibilityRole="timer">
        <Icon name="stopwatch-outline" size={fullScreenLiveRoom ? 28 : 20} color="#fff" />
        <Text style={[styles.time, fullScreenLiveRoom && styles.large]}>
          {two(Math.floor(left / 60))} : {two(left % 60)}
        </Text>
      </View>
      <Text style={[styles.text, fullScreenLiveRoom && styles.bold]}>Waiting for the host to rejoin...</Text>
      {showExpandButton && <SizeButton isFull={false} />}
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  time: { fontSize: 18, color: '#fff', fontVariant: ['tabular-nums'] },
  large: { fontSize: 28 },
  text: { fontSize: 14, textAlign: 'center', color: '#fff' },
  bold: { fontSize: 16, fontWeight: 'bold' },
})
