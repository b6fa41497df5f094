/*
 * Draws four rows of `columns` blank tiles in place of a grid that still loads. Screen readers
 * meet the whole as one progress bar labelled "Loading".
 */
import { StyleSheet, View } from 'react-native'
import { Animated } from '@/platform/motion'
import { colors, radius } from '@/ui/design'
import { breath } from '@/ui/SkeletonRows'

/** What a grid looks like before its first cards are there. */
export const SkeletonTiles = ({ columns, gap, height }: { columns: number; gap: number; height: number }) => (
  <Animated.View
    style={[breath, { gap, paddingTop: gap }]}
    accessible
    accessibilityRole="progressbar"
    accessibilityLabel="Loading"
  >
    {[0, 1, 2, 3].map((row) => (
      <View key={row} style={{ flexDirection: 'row', gap }}>
        {Array.from({ length: columns }, (_, at) => (
          <View key={at} style={[styles.tile, { height }]} />
        ))}
      </View>
    ))}
  </Animated.View>
)

/**
 * `flex: 1` shares out the width: with three columns a tile gets a third of what the gaps leave.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, borderRadius: radius.m, backgroundColor: colors.line },
})
