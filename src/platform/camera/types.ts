import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface Photo {
  /** The address of the picture. */
  path: string
  width: number
  height: number
}

export interface CameraHandle {
  takePhoto(): Promise<Photo>
}

export interface CameraProps {
  ref: Ref<CameraHandle>
  position: 'back' | 'front'
  flash: 'on' | 'off'
  /** It shows a picture, and can take one. */
  onReady(device: { hasFlash: boolean }): void
  /** The user refuses, or there is no camera. */
  onRefused(): void
  style?: StyleProp<ViewStyle>
}
