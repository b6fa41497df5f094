export const MediaType = { AUDIO: 'audio', SCREENSHARE: 'screenshare', VIDEO: 'video' } as const
export const VideoType = { CAMERA: 'camera', DESKTOP: 'desktop' } as const

/** What an entry of the participant list stands for when it is no person. */
export const FakeParticipant = {
  LocalScreenShare: 'LocalScreenShare',
  RemoteScreenShare: 'RemoteScreenShare',
  SharedVideo: 'SharedVideo',
  Whiteboard: 'Whiteboard',
} as const
export type FakeParticipant = keyof typeof FakeParticipant

export const UserActions = { LEFT: 'left', JOIN: 'join', NONE: 'none' } as const
export type UserAction = (typeof UserActions)[keyof typeof UserActions]

/** Heights of a picture, in lines. */
export const VideoQuality = { HD: 720, SD: 360, LD: 180, ULTRA: 2160 } as const

export const MediaDevice = { AUDIO: 'audio', VIDEO: 'video', DESKTOP: 'desktop' } as const

/** What the participants' apps tell each other through the conference. */
export const UserCommand = {
  USER_INFO: 'user_info',
  UNMUTE_ALL_MIC: 'unmute_all_mic',
  MUTE_ALL_MIC: 'mute_all_mic',
  UNMUTE_ONE_MIC: 'unmute_one_mic',
  MUTE_ONE_MIC: 'mute_one_mic',
  PRESENTER: 'presenter',
  BROADCAST_MULTI_MODE: 'broadcast_multi_mode',
  SCREEN_MODE: 'screen_mode',
  WHITE_BOARD_TOOLBAR: 'white_board_toolbar',
} as const
export const ScreenMode = { VIDEO_MODE: 'video', WHITEBOARD_MODE: 'whiteboard' } as const
