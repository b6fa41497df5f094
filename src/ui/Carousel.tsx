/*
 * Splits its items into pages as wide as the box and marks the current one with a bullet. Layout
 * comes first: the scroll view reports its width, which sizes the pages, and only then can the
 * scroll offset be turned into a page number. `type` picks one kind of cell for all items, and
 * each kind reads just its own fields.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors, radius, shadow } from './design'
import { SolidIcon, type SolidIconName } from './SolidIcon'

interface StatProps {
  label?: string
  value?: string | number
}
interface SlideProps {
  icon?: SolidIconName
  title?: string
  description?: string
}

interface Props {
  /**
   * Both shapes are optional throughout, so an item may lack what its cell shows.
   */
  items: readonly (StatProps & SlideProps)[]
  /** "stats" draws figures, everything else slides. */
  type?: string
  /**
   * Must be at least 1, as the number of pages comes from dividing by it.
   */
  itemsPerInterval?: number
  style?: StyleProp<ViewStyle>
}

/** Cards that are swiped page by page. */
export function Carousel({ items, type, itemsPerInterval = 1, style }: Props) {
  // 0 means not measured yet; the layout event sets it and sets it again when the box changes, for
  // example on rotation.
  const [width, setWidth] = useState(0)
  const [offset, setOffset] = useState(0)
  const Cell = type === 'stats' ? Stat : Slide
  // Rounds up so that leftovers get a page: 7 items by 3 make 3 pages, the last with one item.
  const count = Math.ceil(items.length / itemsPerInterval)
  // Before the width is known a single bullet is drawn. With no items, none is left after
  // measuring.
  const pages = width ? count : 1
  // Counts from 1. The added 1 makes up for offsets that stop a fraction short: at width 300, an
  // offset of 299.5 gives floor(300.5 / 300) + 1 = 2, not 1. `Math.min` holds the last bullet when
  // the scroll overshoots the end.
  const page = width ? Math.min(pages, Math.floor((offset + 1) / width) + 1) : 1
  return (
    <View style={[styles.box, style]}>
      <ScrollView
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        horizontal
        pagingEnabled
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={200}
        onScroll={({ nativeEvent }) => setOffset(nativeEvent.contentOffset.x)}
      >
        {Array.from({ length: count }, (_, at) => (
          <View key={at} style={[styles.page, { width }]}>
            {items.slice(at * itemsPerInterval, (at + 1) * itemsPerInterval).map((item, place) => (
              <Cell key={place} {...item} />
            ))}
          </View>
        ))}
      </ScrollView>
      <View style={styles.bullets}>
        {Array.from({ length: pages }, (_, at) => (
          <Text key={at} style={[styles.bullet, at + 1 === page && styles.current]}>
            •
          </Text>
        ))}
      </View>
    </View>
  )
}

/**
 * Its style caps it at 33% of the page, so three figures fit side by side and a single one doesn't
 * stretch.
 */
const Stat = ({ label, value }: StatProps) => (
  <View style={styles.stat}>
    <Text style={styles.value}>{value}</Text>
    <Text style={styles.label}>{label}</Text>
  </View>
)

/**
 * Shares the page's width equally with its neighbours, and each part it lacks leaves no gap.
 */
const Slide = ({ icon, title, description }: SlideProps) => (
  <View style={styles.slide}>
    {icon && <SolidIcon name={icon} size={50} color="#8ed0ca" />}
    {title && <Text style={styles.title}>{title}</Text>}
    {description && <Text style={styles.description}>{description}</Text>}
  </View>
)

/**
 * The bullets lie over the cards and let touches through, so a swipe that starts on them still
 * turns the page.
 */
const styles = StyleSheet.create({
  box: {
    width: '100%',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    overflow: 'hidden',
    ...shadow.card,
  },
  page: { flexDirection: 'row' },
  bullets: { position: 'absolute', top: 4, right: 12, flexDirection: 'row', pointerEvents: 'none' },
  bullet: { paddingHorizontal: 2, fontSize: 20, opacity: 0.1 },
  current: { opacity: 0.5 },
  stat: { flex: 1, maxWidth: '33%', paddingTop: 30, paddingBottom: 20, paddingHorizontal: 20 },
  value: { fontSize: 20, color: colors.ink },
  label: { fontSize: 11, fontWeight: '600', color: colors.soft },
  slide: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 24,
    paddingVertical: 36,
  },
  title: { fontSize: 18, fontWeight: 'bold', textAlign: 'center', color: colors.ink },
  description: { fontSize: 15, lineHeight: 21, textAlign: 'center', color: colors.soft },
})
