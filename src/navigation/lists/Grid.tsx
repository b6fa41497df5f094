import type { ComponentProps } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { OfflineNoticeFooter } from '@/navigation/explore/OfflineNoticeFooter'
import { colors, space } from '@/ui/design'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { SkeletonTiles } from './SkeletonTiles'

export const gridGap = 10

/** The free space beside a list, clear of the camera of a phone that lies on its side. */
export function useEdges() {
  const { left, right } = useSafeAreaInsets()
  return { paddingLeft: left + space.m, paddingRight: right + space.m }
}

/** Cards side by side, as many as fit. */
export function Grid<T>(props: ComponentProps<typeof PagedFlatList<T>>) {
  const { width } = useWindowDimensions()
  const edges = useEdges()
  const room = width - edges.paddingLeft - edges.paddingRight
  const least = width < 600 ? 130 : 180
  const columns = Math.max(1, Math.floor((room + gridGap) / (least + gridGap)))
  return (
    <PagedFlatList
      skeleton={<SkeletonTiles columns={columns} gap={gridGap} height={(props.rowHeight ?? 190) - gridGap} />}
      offline={<OfflineNoticeFooter />}
      {...props}
      columns={columns}
      gap={gridGap}
      style={styles.ground}
      contentStyle={edges}
    />
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.ground },
})
