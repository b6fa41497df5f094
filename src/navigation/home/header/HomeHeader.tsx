import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { manifest } from '@/core/user/manifest'
import { os } from '@/platform/os'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { countAgain, useWaiting } from '@/ui/data/waiting'
import { colors } from '@/ui/design'
import { AnnouncementsButton, MenuButton, NotificationsButton, SearchButton } from './actions'
import { MovingTitle } from '@/ui/MovingTitle'

const reload = () => countAgain('notices', 'notifications')

/** The bar of the tutor's home. */
export function HomeHeader() {
  const { top, left, right } = useSafeAreaInsets()
  const notices = useWaiting('notices')
  const notifications = useWaiting('notifications')
  useReloadOnFocus(reload, 500)
  // The page reaches up behind the status bar.
  const behind = {
    height: (os === 'ios' ? 44 : 56) + top,
    paddingTop: top,
    paddingLeft: left + 4,
    paddingRight: right + 4,
  }
  return (
    <View style={[styles.bar, behind]}>
      <MenuButton />
      <MovingTitle text={manifest.appName || 'HomeScreen'} />
      <NotificationsButton count={notifications} />
      <AnnouncementsButton count={notices} />
      <SearchButton />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: colors.primary },
})
