/*
 * Sets up the drawer navigator, with the home stack as its one screen and `DrawerContent` as its
 * menu.
 */
import { createDrawerNavigator, useDrawerStatus, type DrawerScreenProps } from '@react-navigation/drawer'
import { View } from 'react-native'
import { beneath } from '@/platform/beneath'
import { colors } from '@/ui/design'
import { ClassroomPageStack } from '@/navigation/home/ClassroomPageStack'
import { DrawerContent } from './DrawerContent'

const Drawer = createDrawerNavigator<{ Home: undefined }>()

/**
 * `useDrawerStatus` works only inside the drawer, so the status is read here and not in the
 * component that renders the navigator. While the menu is open, the home is marked as lying
 * beneath it.
 */
const Home = (props: DrawerScreenProps<{ Home: undefined }>) => (
  <View style={{ flex: 1 }} {...beneath(useDrawerStatus() === 'open')}>
    <ClassroomPageStack {...props} />
  </View>
)

/** The first page of everybody who is signed in: the home, with the menu beside it. */
export function DrawerNavigationScreen() {
  return (
    <Drawer.Navigator
      initialRouteName="Home"
      drawerContent={(props) => <DrawerContent {...props} />}
      screenOptions={{ headerShown: false, drawerStyle: { width: 300, backgroundColor: colors.surface } }}
    >
      <Drawer.Screen name="Home" component={Home} />
    </Drawer.Navigator>
  )
}
