import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Svg, { Path } from 'react-native-svg'
import type { Board, Pen } from './Board'
import { strokePath } from './strokePath'
import type { Stroke, Strokes } from './strokes'

interface Props {
  board: Board
  strokes: Strokes
  size: { width: number; height: number }
  /** Left out for those who may only watch. */
  pen?: Pen
}

const near = (value: number) => Math.round(value * 10) / 10

/** The strokes of everybody, at the size of this screen. */
export function SketchCanvas({ board, strokes, size, pen }: Props) {
  const draw = Gesture.Pan()
    .runOnJS(true)
    .enabled(!!pen)
    .minDistance(0)
    .maxPointers(1)
    .onBegin(({ x, y }) => pen && board.begin(`${near(x)},${near(y)}`, pen, size))
    .onUpdate(({ x, y }) => board.move(`${near(x)},${near(y)}`))
    .onFinalize(() => board.end())
  return (
    <GestureDetector gesture={draw}>
      <View style={[styles.canvas, size]} accessibilityLabel="Whiteboard" testID="whiteboard">
        <View style={styles.ink}>
          <Svg width={size.width} height={size.height}>
            {strokes.map((stroke) => (
              <Ink key={stroke.path.id} stroke={stroke} height={size.height} />
            ))}
          </Svg>
        </View>
      </View>
    </GestureDetector>
  )
}

/** Drawn on another canvas, a stroke grows or shrinks with it, and so does its width. */
const Ink = memo(function Ink({ stroke: { path, size }, height }: { stroke: Stroke; height: number }) {
  return (
    <Path
      d={strokePath(path.data)}
      transform={`scale(${size.height > 0 ? height / size.height : 1})`}
      stroke={path.color}
      strokeWidth={path.width}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  )
})

const styles = StyleSheet.create({
  canvas: {
    backgroundColor: '#fff',
    overflow: 'hidden',
    outlineWidth: 1,
    outlineColor: '#000',
    outlineStyle: 'solid',
  },
  ink: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
