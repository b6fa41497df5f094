import { DrawerActions, useNavigation } from '@react-navigation/native'
import { observables } from '@/core/hubs/observables'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { BarButton } from './BarButton'

const useApp = () => useNavigation<AppNavigation>()

export function MenuButton() {
  const navigation = useApp()
  const open = () => {
    // The menu counts anew what it shows in its badge.
    observables.triggerLoadUnseenMsgCountObservable(true)
    navigation.dispatch(DrawerActions.openDrawer())
  }
  return <BarButton label="Menu" icon="menu" onPress={open} />
}

export function NotificationsButton({ count }: { count: number }) {
  const navigation = useApp()
  return (
    <BarButton
      label="Notifications"
      icon="notifications-outline"
      count={count}
      onPress={() => goTo(navigation, 'Notifications')}
    />
  )
}

export function AnnouncementsButton({ count }: { count: number }) {
  const navigation = useApp()
  return (
    <BarButton
      label="Announcements"
      icon="megaphone-outline"
      mirrored
      count={count}
      onPress={() => goTo(navigation, 'NoticeBoard')}
    />
  )
}

export function SearchButton() {
  const navigation = useApp()
  return <BarButton label="Search" icon="search" onPress={() => goTo(navigation, 'SearchClassroom')} />
}
