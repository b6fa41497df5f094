/*
 * Maps the route names of viewers, players, camera and cropping pages to the parameters they are
 * opened with, so that a wrong or absent one shows at type checking; `?` marks what may be left
 * out, and `MathKeyboard` takes none.
 */
import type { Crop, PickedPhoto } from '@/platform/pick/types'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id } from '@/records/common'

export type ViewerRoutes = {
  PdfFileViewer: { title: string; path: string; disableScroll?: boolean }
  MusicPlayer: { title: string; uri: string }
  PhotoViewer: { document: string; localImageName?: string }
  VideoPlayerPage: { videoUri: string; pictureInPicture: boolean }
  CameraScreen: {
    from: 'message' | 'assignmnet' | 'assessment'
    classroomId?: Id
    messageToReply?: ChatMessageRecord
    messageOfaChat?: boolean
  }
  MediaPage: {
    path: string
    classroomId?: Id
    messageOfaChat?: boolean
    messageToReply?: ChatMessageRecord
    size: number
    type: string
  }
  CropPhoto: { photo: PickedPhoto; crop: Crop; ask: string }
  MathKeyboard: undefined
}
