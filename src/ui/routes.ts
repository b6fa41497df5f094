/*
 * Maps the names of the shared viewer, camera and equation pages to their components and header
 * settings.
 */
import { defineRoutes } from './navigation/routes'
import type { ViewerRoutes } from './params'

/**
 * Each `import()` sits inside a function, so a page's module is requested when `load` is called,
 * not when this table is read. `then` picks the named export, which must be renamed here too if it
 * changes there.
 */
export const uiRoutes = defineRoutes<ViewerRoutes>({
  PdfFileViewer: {
    load: () => import('./media/PdfFileViewer').then((m) => m.PdfFileViewer),
    header: 'hidden',
  },
  MusicPlayer: { load: () => import('./media/MusicPlayer').then((m) => m.MusicPlayer), header: 'hidden' },
  PhotoViewer: { load: () => import('./media/PhotoViewer').then((m) => m.PhotoViewer), header: 'hidden' },
  VideoPlayerPage: {
    load: () => import('./media/VideoPlayerPage').then((m) => m.VideoPlayerPage),
    header: 'hidden',
  },
  CameraScreen: {
    load: () => import('./files/camera/CameraScreen').then((m) => m.CameraScreen),
    header: 'hidden',
  },
  CropPhoto: { load: () => import('./gestures/pieces').then((m) => m.CropPhoto) },
  MediaPage: { load: () => import('./files/camera/MediaPage').then((m) => m.MediaPage), header: 'hidden' },
  MathKeyboard: {
    load: () => import('./files/MathKeyboard').then((m) => m.MathKeyboardPage),
    title: 'Equation',
  },
})
