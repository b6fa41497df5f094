import type { ScreenProps } from '@/ui/navigation/routes'
import { UpdateEmailPhone } from './UpdateEmailPhone'
import { UpdatePassword } from './UpdatePassword'

/** Hosts the forms that change what one signs in with. */
export function Security({ navigation, route }: ScreenProps<'Security'>) {
  const { type } = route.params
  const page = { navigation, pageKey: route.key }
  return type === 'password' ? <UpdatePassword {...page} /> : <UpdateEmailPhone {...page} type={type} />
}
