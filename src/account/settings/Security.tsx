import type { ScreenProps } from '@/ui/navigation/routes'
import { UpdateEmailPhone } from './UpdateEmailPhone'
import { UpdatePassword } from './UpdatePassword'

/** Hosts the forms that change what one signs in with. */
export function Security({ route }: ScreenProps<'Security'>) {
  const { type } = route.params
  return type === 'password' ? <UpdatePassword /> : <UpdateEmailPhone type={type} />
}
