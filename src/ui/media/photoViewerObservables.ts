/*
 * Creates a boolean channel with one name for listening and one for triggering.
 */
import { pair } from '@/core/hubs/hub'

export const photoViewerObservables = pair<boolean>()(
  'getImageLoadedObservable',
  'triggerImageLoadedObserver',
)
