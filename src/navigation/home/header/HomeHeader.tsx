import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { manifest } from '@/core/user/manifest'
import { user } from '@/core/user/session'
import { os } from '@/platform/os'
import type { UserRecord } from '@/records/user'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import {
  reloadUnseenNotices,
  reloadUnseenNotifications,
  useUnseenNotices,
  useUnseenNotifications,
} from '@/ui/data/useUnseen'
import { colors } from '@/ui/design'
import { AnnouncementsButton, MenuButton, NotificationsButton, SearchButton } from './actions'
import { MovingTitle } from '@/ui/MovingTitle'

function reload() {
  reloadUnseenNotices()
  reloadUnseenNotifications()
}

const viewerOf = ({ role, organizationID }: UserRecord) => `${role} ${organizationID}`

/** The bar of the tutor's home. */
export function HomeHeader() {
  const { top } = useSafeAreaInsets()
  const notices = useUnseenNotices()
  const notifications = useUnseenNotifications()
  useReloadOnFocus(reload, 500)
  // Another role or organisation gets other news; the record also comes at each start.
  const viewer = useRef(viewerOf(user))
  useObservable(observables.getAppUserObservable, (me) => {
    if (viewerOf(me) === viewer.current) return
    viewer.current = viewerOf(me)
    setTimeout(reload, 200)
  })
  // The page reaches up behind the status bar.
  const behind = { height: (os === 'ios' ? 44 : 56) + top, paddingTop: top }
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
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4, backgroundColor: colors.primary },
})
