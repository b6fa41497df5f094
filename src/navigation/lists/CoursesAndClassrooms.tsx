/*
 * Shows the joined courses and the joined classrooms of one user in two tabs. The user's id comes
 * from the route and goes to both tabs, each of which builds its own paged list and hands it to a
 * grid. Comparing that id with the signed-in user's tells the lists whether they are the user's
 * own.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useLayoutEffect } from 'react'
import { getStudentJoindClassroomsApi, getStudentJoindCoursesApi } from '@/api/joined'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { useWords } from '@/core/user/me'
import { HomeScreenCustomTabBar } from '@/navigation/home/HomeScreenCustomTabBar'
import type { Id } from '@/records/common'
import { pageSize } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { ClassroomGrid } from './ClassroomGrid'
import { CourseGrid } from './CourseGrid'
import { useClassroomList } from './useClassroomList'
import { useCourseList } from './useCourseList'

const Tabs = createBottomTabNavigator()

/** What one user has joined: one's own, or somebody else's from that person's profile. */
export function CoursesAndClassrooms({ navigation, route }: ScreenProps<'CoursesAndClassrooms'>) {
  const moves = useMoves()
  const { userId } = route.params
  const { courses, classroom } = useWords()
  // A layout effect sets the title before the page is painted, so no other title flashes up first.
  useLayoutEffect(
    () => navigation.setOptions({ title: `${courses} and ${classroom}s` }),
    [navigation, moves, courses, classroom],
  )
  // The back key leaves the page from either tab.
  useBack(() => {
    moves.close()
    // Marks the key press as handled; otherwise the tabs' own history would also react to it.
    return true
  })
  // The tabs are given as functions because they need the user's id, which isn't in their own
  // route.
  return (
    <Tabs.Navigator
      initialRouteName="Courses"
      backBehavior="history"
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <HomeScreenCustomTabBar {...props} />}
    >
      <Tabs.Screen name="Courses" options={{ title: courses }}>
        {() => <Courses userId={userId} />}
      </Tabs.Screen>
      <Tabs.Screen name="Classrooms" options={{ title: `${classroom}s` }}>
        {() => <Classrooms userId={userId} />}
      </Tabs.Screen>
    </Tabs.Navigator>
  )
}

function Courses({ userId }: { userId: Id }) {
  // The id is part of the key, so that the lists of two people are kept apart; the classrooms do
  // the same.
  const list = useCourseList({
    own: sameId(userId, auth.id),
    key: ['joinedCourses', userId],
    load: (index, size) => getStudentJoindCoursesApi(userId, index, size),
    size: pageSize(10, 30),
  })
  return <CourseGrid list={list} />
}

function Classrooms({ userId }: { userId: Id }) {
  // Differs from the courses in its loader and key, and in the page sizes it asks for.
  const list = useClassroomList({
    own: sameId(userId, auth.id),
    key: ['joinedClassrooms', userId],
    load: (index, size) => getStudentJoindClassroomsApi(userId, index, size),
    size: pageSize(20, 40),
  })
  return <ClassroomGrid list={list} />
}
