import { DrawerActions } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { observables } from '@/core/hubs/observables'
import { manifest } from '@/core/user/manifest'
import { os } from '@/platform/os'
import { colors, space } from '@/ui/design'
import { HeaderButton } from '@/ui/HeaderButton'
import { MovingTitle } from '@/ui/MovingTitle'
import { goTo, navigationRef } from '@/ui/navigation/moves'

/** The bar of those whose home is their own profile. */
export function StudentBar({ more, isHome }: { more: ReactNode; isHome: boolean }) {
  const { top, left, right } = useSafeAreaInsets()
  const openMenu = () => {
    // The menu counts anew what it shows in its badge.
    observables.triggerLoadUnseenMsgCountObservable(true)
    // It lies beside the home, beneath whatever else is open.
    if (!isHome) goTo(navigationRef, 'Drawer')
    navigationRef.dispatch(DrawerActions.openDrawer())
  }
  const room = {
    height: (os === 'ios' ? 44 : 56) + top,
    paddingTop: top,
    paddingLeft: left + space.xs,
    paddingRight: right + space.xs,
  }
  return (
    <View style={[styles.bar, room]}>
      <HeaderButton label="Menu" icon="menu" onPress={openMenu} />
      <MovingTitle text={manifest.appName || 'HomeScreen'} />
      {more}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: colors.primary },
})
