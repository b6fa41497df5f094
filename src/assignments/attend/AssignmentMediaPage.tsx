import { isWeb } from '@/platform/os'
import { closeWithCamera } from '@/ui/files/camera/closeWithCamera'
import { TakenPhoto } from '@/ui/files/camera/TakenPhoto'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { triggerAssignmentStudentCapturedImageObservable } from './capturedPhoto'

/** A photo just taken for a hand-in. */
export function AssignmentMediaPage({ navigation, route }: ScreenProps<'AssignmentMediaPage'>) {
  const { path, size } = route.params
  const take = () => {
    const name = path.slice(path.lastIndexOf('/') + 1)
    // A browser has no files of its own: there the path says it all.
    const uri = isWeb ? path : `file://${path}`
    triggerAssignmentStudentCapturedImageObservable({ uri, name, type: 'image/jpeg', size })
    closeWithCamera(navigation, route.key)
  }
  return <TakenPhoto path={path} onAgain={() => closePage(navigation, route.key)} onTake={take} />
}
