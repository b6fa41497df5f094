/*
 * Shows a spinner until the class may begin and calls the start itself. If the channel was up at
 * mounting, that happens at once; otherwise a timer looks for it and starts after enough good
 * looks in a row. A second timer, independent of the first, decides when a way out is offered.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { websocketConnected } from '@/core/user/session'
import { AnimatingDots } from '@/ui/AnimatingDots'
import { CircularLoader } from '@/ui/CircularLoader'
import { radius, space, touch } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'
import { SizeButton } from './SizeButton'

/**
 * Milliseconds between two looks at the channel.
 */
const between = 2000
/**
 * Good looks needed in a row. The earliest start after a loss is thus 4 seconds in; with up, down,
 * up, up it takes 8.
 */
const needed = 2
/** Longer than this, somebody may want to give up. */
const patience = 10_000

interface Props {
  onStartOrJoinLive(): void
  fullScreenLiveRoom: boolean
}

/**
 * Publishes that there is no class data any more, instead of calling a parent.
 */
const close = () => ClassroomPageObservables.triggerLiveClassroomDataObservable(undefined)

/** Waits for the realtime channel, which has to hold for a while after it was lost, and then lets the class begin. */
export function LiveClassLoader({ onStartOrJoinLive, fullScreenLiveRoom }: Props) {
  // Kept as it was at mounting: it picks the way to begin and the text, and neither should switch
  // halfway.
  const [wasConnected] = useState(() => websocketConnected)
  // Calls the latest callback although the effect doesn't depend on it; a parent that passes a new
  // function on each render would otherwise restart the count.
  const begin = useEffectEvent(onStartOrJoinLive)
  useEffect(() => {
    if (wasConnected) return begin()
    let good = 0
    const timer = setInterval(() => {
      // The import is a live binding, so each look sees the current value. One bad look sets the
      // count back to 0.
      good = websocketConnected ? good + 1 : 0
      if (good < needed) return
      clearInterval(timer)
      begin()
    }, between)
    // Leaving the page before the channel holds stops the timer, so a class that nobody waits for
    // isn't begun.
    return () => clearInterval(timer)
  }, [wasConnected])
  // After a lost connection the way out is there from the start; otherwise it comes after 10
  // seconds. It is drawn in full screen only.
  const [isSlow, setSlow] = useState(!wasConnected)
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), patience)
    return () => clearTimeout(timer)
  }, [])
  // The small box needs smaller letters and gaps, for the same texts have to fit into it.
  const text = [styles.text, !fullScreenLiveRoom && styles.small]
  return (
    <View style={[styles.area, !fullScreenLiveRoom && styles.tight]}>
      <CircularLoader size={fullScreenLiveRoom ? 'large' : 'small'} color="#fff" />
      {wasConnected ? (
        <Text style={text}>Please Wait...</Text>
      ) : (
        <>
          <Text style={text}>Your internet connection is too slow!</Text>
          <View style={styles.row}>
            <Text style={text}>Trying to reconnect</Text>
            <AnimatingDots animationDelay={150} style={text} />
          </View>
        </>
      )}
      {isSlow && fullScreenLiveRoom && (
        <Touchable style={styles.close} onPress={close}>
          <Text style={styles.text}>Close</Text>
        </Touchable>
      )}
      <SizeButton isFull={fullScreenLiveRoom} />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.s },
  tight: { gap: 2 },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: '#fff' },
  small: { fontSize: 13, lineHeight: 18 },
  close: {
    minHeight: touch,
    justifyContent: 'center',
    marginTop: space.m,
    paddingHorizontal: space.xl,
    borderWidth: 1,
    borderColor: '#fff',
    borderRadius: radius.m,
  },
})
