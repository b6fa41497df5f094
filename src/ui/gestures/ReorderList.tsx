import { useEffect, useRef, useState, type ReactNode, type Ref } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { announce } from '@/platform/announce'
import { dropRelease } from '@/platform/dropRelease'
import { holdScroll } from '@/platform/holdScroll'
import { colors, radius, shadow, space } from '@/ui/design'
import { dropPlace } from './dropPlace'

interface Props<T> {
  items: readonly T[]
  keyOf(item: T): string
  /** `moves` belong to the row's first button: the same without dragging, for those who can't. */
  draw(item: T, moves: RowMoves): ReactNode
  disabled?: boolean
  onReordered(from: number, to: number): void
  /** Above the rows, and scrolling with them. */
  header?: ReactNode
  /** In place of rows. */
  empty?: ReactNode
  contentStyle?: StyleProp<ViewStyle>
  ref?: Ref<ScrollView>
}

export type RowMoves = Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'>

interface Held {
  key: string
  from: number
  to: number
  offset: number
  /** What it leaves free in its own place. */
  room: number
}

const gap = space.m
/** So near an edge the list begins to scroll under the finger. */
const edge = 90

/** A list whose rows are put in another order: a long press picks one up. */
export function ReorderList<T>({ items, keyOf, draw, disabled, onReordered, ref, ...page }: Props<T>) {
  const [held, hold] = useState<Held>()
  const heights = useRef(new Map<string, number>())
  const frame = useRef<View>(null)
  const scroller = useRef<ScrollView>(null)
  const now = useRef({ scroll: 0, start: 0, top: 0, height: 0, moved: 0, finger: 0 })
  const timer = useRef<ReturnType<typeof setInterval>>(undefined)
  useEffect(() => () => clearInterval(timer.current), [])
  const isHeld = useRef(false)
  useEffect(() => holdScroll(() => isHeld.current), [])

  /** Browsers tell of a row's height, but not that it stands elsewhere now. */
  const rows = () => {
    let next = 0
    return items.map((item) => {
      const [y, height] = [next, heights.current.get(keyOf(item)) ?? 0]
      next += height + gap
      return { y, height }
    })
  }
  const follow = (key: string, from: number) => {
    const offset = now.current.moved + now.current.scroll - now.current.start
    const all = rows()
    hold({ key, from, offset, to: dropPlace(all, from, offset), room: all[from]!.height + gap })
  }
  const pickUp = (key: string, from: number) => {
    frame.current?.measureInWindow((_x, top, _width, height) => Object.assign(now.current, { top, height }))
    Object.assign(now.current, { start: now.current.scroll, moved: 0, finger: Infinity })
    isHeld.current = true
    // What is let go isn't pressed as well.
    dropRelease()
    follow(key, from)
    clearInterval(timer.current)
    timer.current = setInterval(() => {
      const { finger, top, height, scroll } = now.current
      const step = finger < top + edge ? -9 : finger !== Infinity && finger > top + height - edge ? 9 : 0
      if (!step) return
      scroller.current?.scrollTo({ y: Math.max(0, scroll + step), animated: false })
      follow(key, from)
    }, 16)
  }
  const drop = (done: boolean) => {
    clearInterval(timer.current)
    isHeld.current = false
    hold(undefined)
    if (done && held && held.to !== held.from) onReordered(held.from, held.to)
  }
  const movesOf = (at: number): RowMoves => {
    if (disabled) return {}
    const up = { name: 'up', label: 'Move up' }
    const down = { name: 'down', label: 'Move down' }
    return {
      accessibilityActions: [...(at > 0 ? [up] : []), ...(at < items.length - 1 ? [down] : [])],
      onAccessibilityAction: ({ nativeEvent: { actionName } }) => {
        const to = actionName === 'up' ? at - 1 : at + 1
        onReordered(at, to)
        announce(`Now number ${to + 1} of ${items.length}`)
      },
    }
  }
  const shiftOf = (at: number) => {
    if (!held) return 0
    if (at === held.from) return held.offset
    const { from, to, room } = held
    return at > from && at <= to ? -room : at < from && at >= to ? room : 0
  }

  return (
    <View ref={frame} style={styles.page}>
      <ScrollView
        ref={(view) => {
          scroller.current = view
          if (typeof ref === 'function') ref(view)
          else if (ref) ref.current = view
        }}
        scrollEnabled={!held}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => void (now.current.scroll = nativeEvent.contentOffset.y)}
        contentContainerStyle={page.contentStyle}
      >
        {page.header}
        <View style={styles.rows}>
          {items.map((item, at) => {
            const key = keyOf(item)
            return (
              <Row
                key={key}
                disabled={disabled}
                shift={shiftOf(at)}
                isStill={!!held}
                isHeld={held?.key === key}
                onHeight={(height) => heights.current.set(key, height)}
                onPickUp={() => pickUp(key, at)}
                onMove={(by, finger) => {
                  Object.assign(now.current, { moved: by, finger })
                  follow(key, at)
                }}
                onDrop={drop}
              >
                {draw(item, movesOf(at))}
              </Row>
            )
          })}
        </View>
        {!items.length && page.empty}
      </ScrollView>
    </View>
  )
}

interface RowProps {
  disabled?: boolean
  shift: number
  isStill: boolean
  isHeld: boolean
  onHeight(height: number): void
  onPickUp(): void
  onMove(by: number, finger: number): void
  onDrop(done: boolean): void
  children: ReactNode
}

function Row({ disabled, shift, isStill, isHeld, children, ...on }: RowProps) {
  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(!disabled)
    .activateAfterLongPress(400)
    .onStart(on.onPickUp)
    .onUpdate(({ translationY, absoluteY }) => on.onMove(translationY, absoluteY))
    .onFinalize((_event, done) => on.onDrop(done))
  return (
    <GestureDetector gesture={drag} touchAction="pan-y">
      <View
        onLayout={({ nativeEvent }) => on.onHeight(nativeEvent.layout.height)}
        style={[{ transform: [{ translateY: shift }] }, isStill && styles.still, isHeld && styles.held]}
      >
        {children}
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  rows: { gap },
  still: { pointerEvents: 'none' },
  held: {
    zIndex: 1,
    borderRadius: radius.l,
    outlineWidth: 2,
    outlineStyle: 'solid',
    outlineColor: colors.primary,
    ...shadow.raised,
  },
})
