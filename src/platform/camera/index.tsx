import { Camera as permissions, CameraView } from 'expo-camera'
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { fitInside } from '@/platform/fitInside'
import type { CameraProps } from './types'

export const requestCameraPermission = async (): Promise<boolean> =>
  (await permissions.requestCameraPermissionsAsync()).granted

/** The photo comes upright however the device is held. */
export const turnsPhotos = true

/** A live picture of the camera, and the photos from it. */
export function Camera({ ref, position, flash, onReady, onRefused, style }: CameraProps) {
  const view = useRef<CameraView>(null)
  const [granted, setGranted] = useState(false)
  const [box, setBox] = useState({ width: 0, height: 0 })
  const refused = useEffectEvent(onRefused)
  useEffect(() => {
    let open = true
    void requestCameraPermission().then((yes) => open && (yes ? setGranted(true) : refused()))
    return () => {
      open = false
    }
  }, [])
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      if (!view.current) throw new Error('No camera')
      const { uri, width, height } = await view.current.takePictureAsync({ quality: 0.9, exif: false })
      return { path: uri, width, height }
    },
  }))
  if (!granted) return null
  return (
    <View style={[style, styles.middle]} onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}>
      {box.width > 0 && (
        <CameraView
          ref={view}
          // Both systems cut a picture that doesn't fill its view: what isn't seen would be on the photo.
          ratio="4:3"
          style={fitInside(box.width < box.height ? { width: 3, height: 4 } : { width: 4, height: 3 }, box)}
          facing={position}
          flash={flash}
          responsiveOrientationWhenOrientationLocked
          onCameraReady={() => onReady({ hasFlash: position === 'back' })}
          onMountError={onRefused}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } })
