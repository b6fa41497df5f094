import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, type ReactNode, type Ref } from 'react'
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type ScrollView,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { RefreshControl } from '@/platform/refresh'
import { colors, inColumn, space } from './design'
import type { Load } from './data/useLoad'
import { FormArea } from './FormArea'
import { FormScroll } from './FormScroll'
import { KeyboardAvoider } from './KeyboardAvoider'
import { Loaded } from './Loaded'
import { useFoot, useRoomForFloating } from './navigation/foot'

interface Props {
  /** The title in the navigator's header. */
  title?: string
  /** The header's right-hand buttons: `HeaderButton`, `Menu`. */
  right?: ReactNode
  /** A page of text or fields that scrolls as a whole. Leave it out around a list. */
  scroll?: boolean
  /** The top of a scrolling page, which stays in place; it scrolls where it would leave little room. */
  head?: ReactNode
  scrollRef?: Ref<ScrollView>
  /** Pulling a scrolling page down loads it anew. */
  refresh?: { refreshing: boolean; onRefresh(): void }
  /** Stays at the foot of the page, above the keyboard. */
  footer?: ReactNode
  /** Fills the lower part of the page from edge to edge, or its right half on a low screen: a keypad of our own. */
  below?: ReactNode
  /** What stands in place of the page's contents and footer until it has loaded: `until` of `useRecordForm`. */
  until?: Load<unknown>
  ground?: string
  /** Reaches the sides of the screen: all that must be clear of them stands in the column, or sees to it itself. */
  toEdges?: boolean
  contentStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The frame of a page: its header, its margins, and its contents clear of the keyboard and the screen's edges. */
export function Screen(props: Props) {
  const {
    title,
    right,
    scroll,
    head,
    scrollRef,
    refresh,
    below,
    until,
    ground = colors.surface,
    contentStyle,
  } = props
  const footer = until ? undefined : props.footer
  const children = until ? <Loaded load={until}>{() => null}</Loaded> : props.children
  const navigation = useNavigation()
  const { left, right: rightEdge, bottom } = useSafeAreaInsets()
  const sides = !props.toEdges && { paddingLeft: left, paddingRight: rightEdge }
  useLayoutEffect(() => {
    if (title !== undefined) navigation.setOptions({ title })
  }, [navigation, title])
  useLayoutEffect(() => {
    if (right !== undefined)
      navigation.setOptions({ headerRight: () => <View style={styles.right}>{right}</View> })
  }, [navigation, right])
  const foot = useFoot(!!footer)
  const room = useRoomForFloating()
  const end = footer || below ? 0 : bottom
  const { width, height } = useWindowDimensions()
  const beside = !!below && width > height
  const isLow = height < 500
  return (
    <FormArea>
      <KeyboardAvoider style={[styles.page, sides, beside && styles.row, { backgroundColor: ground }]}>
        {!isLow && head && <View style={styles.head}>{head}</View>}
        {scroll ? (
          <FormScroll
            ref={scrollRef}
            style={below && !beside ? styles.above : styles.page}
            contentContainerStyle={[
              styles.content,
              { paddingBottom: end + space.xl + (footer || below ? 0 : room) },
              contentStyle,
            ]}
            refreshControl={
              refresh && <RefreshControl {...refresh} colors={[colors.primary]} tintColor={colors.primary} />
            }
          >
            {isLow && head}
            {children}
          </FormScroll>
        ) : (
          <View style={[styles.page, contentStyle]}>{children}</View>
        )}
        {footer && (
          <View style={[styles.footer, { paddingBottom: bottom + space.m }]} onLayout={foot}>
            {footer}
          </View>
        )}
        {below}
      </KeyboardAvoider>
    </FormArea>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { flexDirection: 'row' },
  /** The lower part gets all the room that is left. */
  above: { flexGrow: 0, flexShrink: 1 },
  content: {
    ...inColumn,
    flexGrow: 1,
    gap: space.l,
    padding: space.l,
  },
  head: inColumn,
  footer: {
    ...inColumn,
    paddingHorizontal: space.l,
    paddingTop: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  right: { flexDirection: 'row', alignItems: 'center' },
})
