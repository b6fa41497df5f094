import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { space } from './design'

/** A few `Tick`s that exclude each other, side by side; what doesn't fit begins a new line. */
export const Ticks = ({ children }: { children: ReactNode }) => (
  <View style={styles.row} accessibilityRole="radiogroup">
    {children}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xl },
})
