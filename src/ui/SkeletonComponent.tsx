/*
 * Draws a grey box with a picture icon while a band of lighter grey sweeps across it without end.
 * It fills its parent, so the parent must have a size.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { Animated } from '@/platform/motion'
import { isWeb } from '@/platform/os'
import { Icon } from './Icon'

/** Stands in for a picture until it has loaded. */
export function SkeletonComponent({ size = 60 }: { size?: number }) {
  // The default covers undefined only; `size || 60` below also turns 0 into 60.
  return (
    <View style={styles.box} accessible accessibilityLabel="Loading">
      <Animated.View style={sweep}>
        <LinearGradient
          colors={['#a0a0a0', '#b0b0b0', '#b0b0b0', '#a0a0a0']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <Icon name="image" size={size || 60} color="rgba(255,255,255,0.3)" />
    </View>
  )
}

/**
 * The band is as wide as the box: it starts just outside the left edge and ends just outside the
 * right one, where `overflow: 'hidden'` clips it.
 */
const sweep = {
  ...StyleSheet.absoluteFill,
  animationName: {
    from: { transform: [{ translateX: '-100%' }] },
    to: { transform: [{ translateX: '100%' }] },
  },
  animationDuration: 1000,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
} as const

/** Far from the window nothing moves: a long page would never come to rest. */
const rests = (isWeb ? { contentVisibility: 'auto' } : {}) as object

const styles = StyleSheet.create({
  box: {
    ...rests,
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#a0a0a0',
    overflow: 'hidden',
  },
})
