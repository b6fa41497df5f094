/*
 * Draws a round tap area that reports its presses upwards and learns what to show from two
 * observables. One brings the seconds sought so far, which appear as a label for a while; the
 * other signals each tap, and two close together make the circle flash. The circle never counts
 * taps or seconds itself.
 */
import { useEffect, useRef, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { Animated } from '@/platform/motion'
import { useObservable, type Observable } from '@/core/hubs/hub'
import { Icon, type IconName } from '@/ui/Icon'

interface Props {
  size: number
  icon: IconName
  /** The seconds sought by the present series of taps. */
  seconds: () => Observable<number>
  ripple: () => Observable<boolean>
  onPress(): void
  testID: string
}

/** One of the two circles of `ForwardBackwardControls`. */
export function SeekSide({ size, icon, seconds, ripple, onPress, testID }: Props) {
  // Zero hides the label.
  const [shown, show] = useState(0)
  const [flash, setFlash] = useState(0)
  const lastTap = useRef(0)
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Stops a pending timer on unmount, so it can't set state afterwards.
  useEffect(() => () => clearTimeout(hiding.current), [])

  // Each new value restarts the wait: with values at 0 and 1000 ms the label goes at 2500 ms, not
  // at 1500.
  useObservable(seconds, (gathered) => {
    show(gathered)
    clearTimeout(hiding.current)
    hiding.current = setTimeout(() => show(0), 1500)
  })
  // The value itself is ignored; only the time counts. The gap is measured from the previous tap,
  // so taps at 0, 500 and 1000 ms flash at the second and the third. The time also becomes the key
  // of the flashing view, so a new one mounts and its fade starts over.
  useObservable(ripple, () => {
    const now = Date.now()
    if (now - lastTap.current < 800) setFlash(now)
    lastTap.current = now
  })

  return (
    <Pressable
      style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}
      onPress={onPress}
      accessible={false}
      focusable={false}
      testID={testID}
    >
      {flash > 0 && <Animated.View key={flash} style={fade} />}
      {shown > 0 && (
        <View style={styles.label}>
          <Icon name={icon} size={20} color="#fff" />
          <Text style={styles.text}>{shown} sec</Text>
        </View>
      )}
    </Pressable>
  )
}

/**
 * The resting opacity of 0 keeps the view invisible once the half second of animation is over, so
 * nothing has to remove it.
 */
const fade = {
  ...StyleSheet.absoluteFill,
  backgroundColor: 'rgba(255,255,255,0.1)',
  opacity: 0,
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDuration: 500,
} as const

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 20,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  text: { fontSize: 12, color: '#fff' },
})
