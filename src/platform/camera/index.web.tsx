import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { CameraProps } from './types'

const open = (position: CameraProps['position']) =>
  navigator.mediaDevices.getUserMedia({
    video: {
      facingMode: position === 'back' ? 'environment' : 'user',
      width: { ideal: 1920 },
      height: { ideal: 1080 },
    },
  })
const close = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop())

/** The browser asks by itself when the camera opens. */
export const requestCameraPermission = async (): Promise<boolean> => true
export const turnsPhotos = false

/** A live picture of the camera, and the photos from it. */
export function Camera({ ref, position, onReady, onRefused, style }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null)
  const refused = useEffectEvent(onRefused)
  useEffect(() => {
    const element = video.current
    // Pages without a safe connection have no cameras at all.
    const opening = navigator.mediaDevices ? open(position) : Promise.reject(new Error('No camera'))
    let shown = true
    opening.then(
      (stream) => {
        if (shown && element) element.srcObject = stream
        else close(stream)
      },
      () => shown && refused(),
    )
    return () => {
      shown = false
      void opening.then(close, () => undefined)
    }
  }, [position])
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const { videoWidth: width = 0, videoHeight: height = 0 } = video.current ?? {}
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      canvas.getContext('2d')?.drawImage(video.current!, 0, 0)
      const blob = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg', 0.9))
      if (!blob) throw new Error('No picture')
      return { path: `${URL.createObjectURL(blob)}#.jpg`, width, height }
    },
  }))
  return (
    <video
      ref={video}
      autoPlay
      playsInline
      muted
      onLoadedData={() => onReady({ hasFlash: false })}
      style={{
        ...(StyleSheet.flatten(style) as object),
        objectFit: 'contain',
        // People know themselves from mirrors.
        transform: position === 'front' ? 'scaleX(-1)' : undefined,
      }}
    />
  )
}
