/*
 * Shows a photo that was just taken and lets the student keep it or go back for another. Keeping
 * it publishes a photo record through an observable, since the screen has no callback to the
 * answer, and then closes it together with the camera.
 */
import { closeWithCamera } from '@/ui/files/camera/closeWithCamera'
import { photoRecord } from '@/ui/files/camera/photoRecord'
import { TakenPhoto } from '@/ui/files/camera/TakenPhoto'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { triggerAssessmentStudentCapturedImageObservable } from './capturedPhoto'

/** A photo just taken for an answer. */
export function AssessmentMediaPage({ navigation, route }: ScreenProps<'AssessmentMediaPage'>) {
  const moves = useMoves()
  const { path, size } = route.params
  const take = () => {
    triggerAssessmentStudentCapturedImageObservable(photoRecord(path, size))
    closeWithCamera(navigation, route.key)
  }
  return <TakenPhoto path={path} onAgain={() => moves.close()} onTake={take} />
}
