import { defineRoutes, notBuilt } from './navigation/routes'
import type { ViewerRoutes } from './params'

export const uiRoutes = defineRoutes<ViewerRoutes>({
  PdfFileViewer: notBuilt,
  MusicPlayer: notBuilt,
  PhotoViewer: notBuilt,
  VideoPlayerPage: notBuilt,
  CameraScreen: notBuilt,
  MediaPage: notBuilt,
  MathKeyboard: notBuilt,
})
