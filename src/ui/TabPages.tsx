import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs'
import type { ReactNode } from 'react'
import { Text, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isWeb } from '@/platform/os'
import { Badge, badgeText } from './Badge'
import { colors, column, space } from './design'
import { Icon, type IconName } from './Icon'
import { useBareScreen, useTabBar } from './navigation/foot'

export interface Tab<Route extends string = string> {
  /** The name by which links and `navigate` reach it. */
  route: Route
  label: string
  draw(): ReactNode
  /** Whether the user has this tab at all. */
  when?: boolean
  /** How much waits in it. */
  badge?(isOpen: boolean): number
  /** For tabs at the bottom: while it is open, and otherwise. */
  icon?: [open: IconName, other: IconName]
}

interface Props<Route extends string> {
  place: 'top' | 'bottom'
  tabs: readonly Tab<Route>[]
  /** The tab that is open at first. */
  first?: NoInfer<Route>
  /** What the back key does within the tabs; at first it leaves the page. */
  back?: 'none' | 'history'
  /** Tabs at the top close the keyboard, also when they first appear, unless someone types above them. */
  typing?: boolean
  /** The pages fill the window; otherwise they are lists in a column, and the tabs begin where it does. */
  wide?: boolean
  /** Only the open page shows, such as a video that fills the screen. */
  bare?: boolean
}

const Top = createMaterialTopTabNavigator()
const Bottom = createBottomTabNavigator()

const font = isWeb ? { fontFamily: 'System' } : {}
// Five names need nearly the whole width of a small phone: they reach into the 5 points that a tab keeps at its sides.
// Browsers hold a line of text to its parent's width besides.
const toEdges = { marginHorizontal: -4, maxWidth: isWeb ? ('calc(100% + 8px)' as never) : undefined }
// Where the overflow is only hidden, browsers scroll to what is pressed while its page slides in, and stay there.
const frame = isWeb ? ({ overflow: 'clip' } as unknown as ViewStyle) : undefined

/** The tabs of a page. Each is drawn when it is first opened, and stays. */
export function TabPages<Route extends string>({
  place,
  tabs,
  first,
  back = 'none',
  typing,
  wide,
  bare,
}: Props<Route>) {
  const { bottom } = useSafeAreaInsets()
  useBareScreen(!!bare)
  const height = 60 + bottom
  const { width } = useWindowDimensions()
  useTabBar(place === 'bottom' && !bare ? height : 0)
  const tabBarStyle = { height, paddingTop: 4, backgroundColor: colors.surface }
  const shown = tabs.filter(({ when = true }) => when)
  const initial = shown.some(({ route }) => route === first) ? first : undefined
  if (place === 'top') {
    return (
      <Top.Navigator
        initialRouteName={initial}
        backBehavior={back}
        style={frame}
        keyboardDismissMode={typing ? 'none' : 'auto'}
        screenOptions={{
          ...topLook,
          tabBarContentContainerStyle: { paddingLeft: wide ? 0 : Math.max(0, (width - column) / 2) },
        }}
      >
        {shown.map(({ route, label, draw, badge }) => (
          <Top.Screen
            key={route}
            name={route}
            options={{
              title: label,
              tabBarLabel: ({ focused }) => (
                <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
                  <Text
                    style={[
                      { fontSize: 15, fontWeight: '600' },
                      { color: focused ? colors.accent : colors.soft },
                    ]}
                  >
                    {label}
                  </Text>
                  <Badge count={badge?.(focused)} />
                </View>
              ),
            }}
          >
            {draw}
          </Top.Screen>
        ))}
      </Top.Navigator>
    )
  }
  return (
    <Bottom.Navigator
      initialRouteName={initial}
      backBehavior={back}
      screenOptions={{ ...bottomLook, tabBarStyle: bare ? styles.none : tabBarStyle }}
    >
      {shown.map(({ route, label, draw, badge, icon }) => (
        <Bottom.Screen
          key={route}
          name={route}
          options={({ navigation }) => {
            const { routes, index } = navigation.getState()
            const waiting = badge?.(routes[index]?.name === route) ?? 0
            return {
              title: label,
              tabBarBadge: waiting > 0 ? badgeText(waiting) : undefined,
              tabBarAccessibilityLabel: waiting > 0 ? `${label}, ${waiting} new` : label,
              tabBarIcon: ({ focused, color }) =>
                icon && <Icon name={icon[focused ? 0 : 1]} size={24} color={color} />,
            }
          }}
        >
          {draw}
        </Bottom.Screen>
      ))}
    </Bottom.Navigator>
  )
}

const styles = { none: { display: 'none' } } as const

const topLook = {
  sceneStyle: { backgroundColor: colors.surface },
  lazy: true,
  // Even three don't fit on a narrow phone or with large letters.
  tabBarScrollEnabled: true,
  tabBarIndicatorStyle: {
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: colors.accent,
  },
  tabBarItemStyle: { minHeight: 48, width: 'auto', paddingHorizontal: space.l },
  tabBarStyle: { backgroundColor: colors.surface },
} as const

const bottomLook = {
  sceneStyle: { backgroundColor: colors.surface },
  headerShown: false,
  tabBarActiveTintColor: colors.accent,
  tabBarInactiveTintColor: colors.soft,
  tabBarLabelPosition: 'below-icon',
  tabBarAllowFontScaling: false,
  tabBarLabelStyle: { fontSize: 11, lineHeight: 16, fontWeight: '500', ...font, ...toEdges },
  tabBarBadgeStyle: { backgroundColor: colors.danger, fontSize: 11, fontWeight: '700', ...font },
} as const
