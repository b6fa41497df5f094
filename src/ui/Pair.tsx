import { Children, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { space } from './design'

/** Fields side by side; below each other when their values wouldn't fit, as with large letters. */
export function Pair({ children }: { children: ReactNode }) {
  const { fontScale } = useWindowDimensions()
  return (
    <View style={styles.pair}>
      {Children.toArray(children).map((field, at) => (
        <View key={at} style={[styles.half, { flexBasis: 130 * fontScale }]}>
          {field}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  half: { flexGrow: 1, flexShrink: 1 },
})
