import type { ComponentProps } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { OfflineNoticeFooter } from '@/navigation/explore/OfflineNoticeFooter'
import { colors, space } from '@/ui/design'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { SkeletonTiles } from './SkeletonTiles'

export const gridGap = 10

/** Cards side by side, as many as fit. */
export function Grid<T>(props: ComponentProps<typeof PagedFlatList<T>>) {
  const { width } = useWindowDimensions()
  const columns = Math.max(1, Math.floor((width - 2 * space.m + gridGap) / (130 + gridGap)))
  return (
    <PagedFlatList
      skeleton={<SkeletonTiles columns={columns} gap={gridGap} height={(props.rowHeight ?? 190) - gridGap} />}
      offline={<OfflineNoticeFooter />}
      {...props}
      columns={columns}
      gap={gridGap}
      style={styles.ground}
      contentStyle={styles.edges}
    />
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.ground },
  edges: { paddingHorizontal: space.m },
})
