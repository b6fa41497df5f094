import type { ComponentProps } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { colors, space } from '@/ui/design'
import { PagedFlatList } from '@/ui/PagedFlatList'

const gap = 10

/** Cards side by side, as many as fit. */
export function Grid<T>(props: ComponentProps<typeof PagedFlatList<T>>) {
  const { width } = useWindowDimensions()
  const columns = Math.max(1, Math.floor((width - 2 * space.m + gap) / (130 + gap)))
  return (
    <PagedFlatList {...props} columns={columns} gap={gap} style={styles.ground} contentStyle={styles.edges} />
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.ground },
  edges: { paddingHorizontal: space.m },
})
