import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { showFailure } from '@/core/common/toast'
import { fitInside } from '@/platform/fitInside'
import { cut } from '@/platform/pick/crop'
import { Button } from '@/ui/Button'
import { space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { useAnswer } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { RoundButton } from '@/ui/files/camera/RoundButton'
import { largestZoom, moved, partIn, viewOf, type Framing } from './cropping'

/** Lets the user choose the part of a photo that is kept: it moves and grows behind a frame of fixed proportions. */
export function CropPhoto({ route }: ScreenProps<'CropPhoto'>) {
  const moves = useMoves()
  const { photo, crop, ask } = route.params
  const answer = useAnswer(ask)
  const [box, setBox] = useState({ width: 0, height: 0 })
  const [view, setView] = useState<Framing>(() => viewOf(photo))
  const [isBusy, setIsBusy] = useState(false)
  const frame = fitInside(crop, { width: box.width - 2 * space.l, height: box.height - 2 * space.l })
  const part = partIn(photo, crop, view)
  /** Pixels of the screen for one of the photo. */
  const scale = frame.width / part.width
  const change = (next: (now: Framing) => Framing) => setView((now) => moved(photo, crop, next(now)))
  const zoom = (by: number) => change((now) => ({ ...now, zoom: now.zoom * by }))
  const pan = Gesture.Pan()
    .runOnJS(true)
    .onChange(({ changeX, changeY }) =>
      change((now) => ({ ...now, x: now.x - changeX / scale, y: now.y - changeY / scale })),
    )
  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onChange(({ scaleChange }) => zoom(scaleChange))

  async function take() {
    setIsBusy(true)
    try {
      answer(await cut(photo, part, crop))
      moves.close()
    } catch {
      showFailure('File not supported')
      setIsBusy(false)
    }
  }
  return (
    <Screen
      title="Choose the part to keep"
      ground="#000"
      footer={<Button title="Done" busy={isBusy} onPress={() => void take()} />}
    >
      <GestureDetector gesture={Gesture.Simultaneous(pan, pinch)}>
        <View style={styles.area} onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}>
          {box.width > 0 && (
            <View style={frame}>
              <Image
                source={photo.path}
                contentFit="fill"
                draggable={false}
                accessibilityLabel="Photo"
                style={{
                  position: 'absolute',
                  width: photo.width * scale,
                  height: photo.height * scale,
                  left: -part.originX * scale,
                  top: -part.originY * scale,
                }}
              />
              <View style={styles.frame} />
            </View>
          )}
          <View style={[styles.zoom, box.width > box.height && styles.beside]}>
            <RoundButton icon="remove" label="Zoom out" disabled={view.zoom <= 1} onPress={() => zoom(0.8)} />
            <RoundButton
              icon="add"
              label="Zoom in"
              disabled={view.zoom >= largestZoom}
              onPress={() => zoom(1.25)}
            />
          </View>
        </View>
      </GestureDetector>
    </Screen>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  frame: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderColor: '#fff',
    // What goes is dimmed.
    boxShadow: '0 0 0 2000px rgba(0,0,0,0.6)',
    pointerEvents: 'none',
  },
  zoom: { position: 'absolute', bottom: space.l, flexDirection: 'row', gap: space.xl },
  beside: { right: space.l, flexDirection: 'column-reverse' },
})
