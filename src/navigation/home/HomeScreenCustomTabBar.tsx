/*
 * Draws the bottom bar of the home in place of the navigator's own. It goes through the routes in
 * the navigator's state, takes labels from their descriptors and marks the one at state.index as
 * open. Presses are sent back as navigator events, so listeners on the screens work as they do
 * with the standard bar. The bar keeps no state of its own.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { os } from '@/platform/os'
import { colors, radius, space } from '@/ui/design'
import { DrawnIcon } from '@/ui/DrawnIcon'
import { Icon, type IconName } from '@/ui/Icon'
import { useTabBar } from '@/ui/navigation/foot'
import { Touchable } from '@/ui/Touchable'
import type { HomeTab } from './homeTabs'

/**
 * Each pair holds the filled icon for the open tab, then the outline for the others. ClgClassrooms
 * is left out of the type because its icon is drawn by another component.
 */
const icons: Record<Exclude<HomeTab, 'ClgClassrooms'>, [open: IconName, other: IconName]> = {
  Classrooms: ['easel', 'easel-outline'],
  Courses: ['book', 'book-outline'],
  Programs: ['school', 'school-outline'],
  RecordedCoursesDrafts: ['list', 'list-outline'],
  CourseSuggestions: ['compass', 'compass-outline'],
}

function TabIcon({ tab, open, color }: { tab: HomeTab; open: boolean; color: string }) {
  // Must come before the lookup below: it also narrows the type, since icons has no entry for this
  // tab.
  if (tab === 'ClgClassrooms') {
    return <DrawnIcon name="human-male-board" size={20} color={color} />
  }
  return <Icon name={icons[tab][open ? 0 : 1]} size={20} color={color} />
}

export function HomeScreenCustomTabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { bottom, left, right } = useSafeAreaInsets()
  // The home bar of an iPhone lies in the bar's own lower part.
  const paddingBottom = os === 'ios' ? 20 : bottom
  // The padding is part of the height, so the tabs keep 50 points: 70 in all on iOS, and 74
  // elsewhere with a bottom inset of 24.
  const height = 50 + paddingBottom
  // Passes on the same height that the bar is drawn with; the two must stay equal.
  useTabBar(height)
  return (
    <View
      style={[styles.bar, { height, paddingBottom, paddingLeft: left, paddingRight: right }]}
      accessibilityRole="tablist"
    >
      {state.routes.map((route, at) => {
        const { options } = descriptors[route.key]!
        const open = at === state.index
        // tabBarLabel may also be a function that renders something, which can't serve as text
        // here; the title is used then, and the route's name if there is no title either.
        const label = typeof options.tabBarLabel === 'string' ? options.tabBarLabel : options.title
        const color = open ? '#fff' : colors.ink
        // The event goes out even for the open tab, so that its screen can react to a second
        // press. Navigation follows only for another tab, and only if no listener prevented it.
        const press = () => {
          const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true })
          if (!open && !event.defaultPrevented) navigation.navigate(route.name, route.params)
        }
        return (
          <Touchable
            key={route.key}
            style={styles.tab}
            onPress={press}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
            accessibilityRole="tab"
            accessibilityState={{ selected: open }}
            accessibilityLabel={options.tabBarAccessibilityLabel ?? label ?? route.name}
            testID={options.tabBarButtonTestID}
          >
            <View style={[styles.patch, open && styles.open]}>
              <View style={styles.icon}>
                <TabIcon tab={route.name as HomeTab} open={open} color={color} />
              </View>
              <Text
                style={[styles.label, { color }, open && styles.strong]}
                numberOfLines={1}
                allowFontScaling={false}
              >
                {label ?? route.name}
              </Text>
            </View>
          </Touchable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: colors.surface,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  tab: { flex: 1, padding: 2 },
  patch: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    paddingHorizontal: space.xs,
  },
  open: { backgroundColor: colors.accent },
  // Drawn icons are lower than those of the font.
  icon: { height: 23, justifyContent: 'center' },
  label: { fontSize: 11, lineHeight: 15 },
  strong: { fontWeight: '600' },
})
