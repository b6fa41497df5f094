import { pair } from '@/core/hub'

export const photoViewerObservables = pair<boolean>()(
  'getImageLoadedObservable',
  'triggerImageLoadedObserver',
)
