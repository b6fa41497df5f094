import { closePage } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** Closes the page that showed a photo and the camera below it, wherever they lie; nothing once the page is left. */
export function closeWithCamera(navigation: AppNavigation, key: string) {
  const { routes } = navigation.getState()
  const camera = routes[routes.findIndex((route) => route.key === key) - 1]
  if (!camera) return
  // The lower one first, so that it never comes to the front.
  if (camera.name === 'CameraScreen') closePage(navigation, camera.key)
  closePage(navigation, key)
}
