/*
 * Draws the strokes and turns touches into calls on the board. A touch runs through begin, move
 * and end; the board's strokes then come back in as props, so nothing drawn is kept here. Points
 * are written as "x,y" text, the form that strokePath splits again.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Path, Svg } from '@/platform/drawing'
import { DrawArea } from '@/ui/gestures'
import type { Board, Pen } from './Board'
import { strokePath } from './strokePath'
import type { Stroke, Strokes } from './strokes'

interface Props {
  board: Board
  strokes: Strokes
  /**
   * Handed to the board at the start of a stroke as well, because other canvases need it to work
   * out their scale.
   */
  size: { width: number; height: number }
  /** Left out for those who may only watch. */
  pen?: Pen
}

/**
 * One decimal is kept, so 12.345 becomes 12.3 and the point texts stay short.
 */
const near = (value: number) => Math.round(value * 10) / 10

/** The strokes of everybody, at the size of this screen. */
export function SketchCanvas({ board, strokes, size, pen }: Props) {
  return (
    <DrawArea
      enabled={!!pen}
      onBegin={(x, y) => pen && board.begin(`${near(x)},${near(y)}`, pen, size)}
      onMove={(x, y) => board.move(`${near(x)},${near(y)}`)}
      onEnd={() => board.end()}
    >
      <View
        style={[styles.canvas, size]}
        accessibilityRole="image"
        accessibilityLabel="Whiteboard"
        testID="whiteboard"
      >
        <View style={styles.ink}>
          <Svg width={size.width} height={size.height}>
            {strokes.map((stroke) => (
              <Ink key={stroke.path.id} stroke={stroke} height={size.height} />
            ))}
          </Svg>
        </View>
      </View>
    </DrawArea>
  )
}

/** Drawn on another canvas, a stroke grows or shrinks with it, and so does its width. */
const Ink = memo(function Ink({ stroke: { path, size }, height }: { stroke: Stroke; height: number }) {
  // One factor serves both directions because every canvas has the same shape. A stroke made at a
  // height of 231 and shown at 443 is scaled by about 1.92, so a width of 10 shows as about 19. A
  // height of 0 falls back to 1, since dividing by it would give no usable scale. Through memo, a
  // stroke whose object and canvas height are unchanged is not worked out again.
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
