import { defineRoutes, notBuilt } from './navigation/routes'
import type { ViewerRoutes } from './params'

export const uiRoutes = defineRoutes<ViewerRoutes>({
  PdfFileViewer: notBuilt,
  MusicPlayer: notBuilt,
  PhotoViewer: notBuilt,
  VideoPlayerPage: notBuilt,
  CameraScreen: {
    load: () => import('./files/camera/CameraScreen').then((m) => m.CameraScreen),
    header: 'hidden',
  },
  MediaPage: { load: () => import('./files/camera/MediaPage').then((m) => m.MediaPage), header: 'hidden' },
  MathKeyboard: {
    load: () => import('./files/MathKeyboard').then((m) => m.MathKeyboard),
    title: 'Equation',
  },
})
