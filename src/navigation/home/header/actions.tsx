import { DrawerActions, useNavigation } from '@react-navigation/native'
import { observables } from '@/core/hubs/observables'
import { useMoves } from '@/ui/navigation/useMoves'
import { BarButton } from './BarButton'

export function MenuButton() {
  const navigation = useNavigation()
  const open = () => {
    // The menu counts anew what it shows in its badge.
    observables.triggerLoadUnseenMsgCountObservable(true)
    navigation.dispatch(DrawerActions.openDrawer())
  }
  return <BarButton label="Menu" icon="menu" onPress={open} />
}

export function NotificationsButton({ count }: { count: number }) {
  const moves = useMoves()
  return (
    <BarButton
      label="Notifications"
      icon="notifications-outline"
      count={count}
      onPress={() => moves.goTo('Notifications')}
    />
  )
}

export function AnnouncementsButton({ count }: { count: number }) {
  const moves = useMoves()
  return (
    <BarButton
      label="Announcements"
      icon="megaphone-outline"
      mirrored
      count={count}
      onPress={() => moves.goTo('NoticeBoard')}
    />
  )
}

export function SearchButton() {
  const moves = useMoves()
  return <BarButton label="Search" icon="search" onPress={() => moves.goTo('SearchClassroom')} />
}
