import type { StyleProp, ViewStyle } from 'react-native'
import type { PlayerProps } from '@/platform/audio/types'

export interface VideoProps extends PlayerProps {
  /** The video may go on in a small window when the app is left. */
  pictureInPicture: boolean
  style?: StyleProp<ViewStyle>
}
