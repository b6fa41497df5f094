import { createDrawerNavigator } from '@react-navigation/drawer'
import { colors } from '@/ui/design'
import { ClassroomPageStack } from '@/navigation/home/ClassroomPageStack'
import { DrawerContent } from './DrawerContent'

const Drawer = createDrawerNavigator<{ Home: undefined }>()

/** The first page of everybody who is signed in: the home, with the menu beside it. */
export function DrawerNavigationScreen() {
  return (
    <Drawer.Navigator
      initialRouteName="Home"
      drawerContent={(props) => <DrawerContent {...props} />}
      screenOptions={{ headerShown: false, drawerStyle: { width: 300, backgroundColor: colors.surface } }}
    >
      <Drawer.Screen name="Home" component={ClassroomPageStack} />
    </Drawer.Navigator>
  )
}
