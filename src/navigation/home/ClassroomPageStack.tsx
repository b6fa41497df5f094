/*
 * Holds the single page that serves as home: HomeScreen for a user with tutorProfile,
 * UserProfileScreen for the others. Push routing, the unsent answers and the prompts are attached
 * here and not to either page, so they keep running when the page is swapped.
 */
import type { DrawerScreenProps } from '@react-navigation/drawer'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useUnsentAnswers } from '@/assessments/attempts/useUnsentAnswers'
import { manifest } from '@/core/user/manifest'
import { user, useSession } from '@/core/user/session'
import { useWaiting } from '@/ui/data/waiting'
import { tabPageScreenOptions, tabsPageHeader } from './header/headerOptions'
import { HomeScreen } from './HomeScreen'
import type { HomePage, HomeTab } from './homeTabs'
import { HomePrompts } from './prompts/HomePrompts'
import { usePushRouting } from './pushes/usePushRouting'
import { UserProfileScreen } from './UserProfileScreen'

const Stack = createNativeStackNavigator<Record<'HomeScreen' | Exclude<HomePage, HomeTab>, undefined>>()

/** The home, which stays mounted as long as somebody is signed in. */
export function ClassroomPageStack({ navigation }: DrawerScreenProps<{ Home: undefined }>) {
  // Read through useSession, so a change of the flag swaps the page. A missing flag counts as no
  // tutor.
  const isTutor = useSession(() => user.tutorProfile === true)
  const notices = useWaiting('notices')
  // Push routing is handed closeDrawer, as the drawer may be open over the home when a push is
  // followed.
  usePushRouting(navigation.closeDrawer)
  useUnsentAnswers()
  return (
    <>
      <Stack.Navigator screenOptions={tabPageScreenOptions}>
        {isTutor ? (
          <Stack.Screen
            name="HomeScreen"
            component={HomeScreen}
            options={tabsPageHeader(manifest.appName, notices)}
          />
        ) : (
          <Stack.Screen
            name="UserProfileScreen"
            component={UserProfileScreen}
            options={{ headerShown: false }}
          />
        )}
      </Stack.Navigator>
      <HomePrompts />
    </>
  )
}
