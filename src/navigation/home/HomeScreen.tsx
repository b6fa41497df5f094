/*
 * Builds the tabbed home from the tabs that useHomeTabs returns. Each route name is looked up in
 * contents for its page, and its title goes to the custom tab bar through the screen options.
 * Above the tabs stand the home header and, once an address record has arrived without a permanent
 * address, a notice about it.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useHeld } from '@/core/hubs/hub'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { SuggestedCourses } from '@/navigation/explore/SuggestedCourses'
import { AddressHeader } from '@/ui/AddressHeader'
import { colors } from '@/ui/design'
import { HomeHeader } from './header/HomeHeader'
import type { HomeTab } from './homeTabs'
import { HomeScreenCustomTabBar } from './HomeScreenCustomTabBar'
import { ClassroomsList } from './tabs/ClassroomsList'
import { ClgClassroomList } from './tabs/ClgClassroomList'
import { Courses } from './tabs/Courses'
import { ProgramList } from './tabs/ProgramList'
import { RecordedCoursesDrafts } from './tabs/RecordedCoursesDrafts'
import { useHomeTabs } from './useHomeTabs'
import { useOrganizationConfig } from './useOrganizationConfig'

/**
 * Created outside the component: a navigator made during render would be a new type each time and
 * would remount every tab.
 */
const Tabs = createBottomTabNavigator()

/**
 * Being a Record over HomeTab, it fails to compile when a tab is added without a page.
 */
const contents: Record<HomeTab, () => ReactNode> = {
  Classrooms: ClassroomsList,
  ClgClassrooms: ClgClassroomList,
  Courses,
  Programs: ProgramList,
  RecordedCoursesDrafts,
  CourseSuggestions: SuggestedCourses,
}

/** The home of tutors and staff. */
export function HomeScreen() {
  const navigation = useNavigation()
  const tabs = useHomeTabs()
  useOrganizationConfig()
  // Nothing is known until the first answer; then there may be none.
  const address = useHeld(pageObservable.getAddressObservable)
  // Switches off the stack's own header, because HomeHeader takes its place. A layout effect does
  // so before the screen is painted, so the two are not seen together.
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation])
  return (
    <View style={styles.page}>
      <HomeHeader />
      {address && !address.permanentAddress && <AddressHeader />}
      <Tabs.Navigator
        initialRouteName="Classrooms"
        backBehavior="history"
        screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: colors.surface } }}
        tabBar={(props) => <HomeScreenCustomTabBar {...props} />}
      >
        {tabs.map(({ route, title }) => (
          <Tabs.Screen key={route} name={route} component={contents[route]} options={{ title }} />
        ))}
      </Tabs.Navigator>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
