import type { Pen } from './Board'

export interface Tools {
  isEraser: boolean
  color: string
  strokeWidth: number
  eraserStrokeWidth: number
}
export const firstTools: Tools = { isEraser: false, color: '#000000', strokeWidth: 1, eraserStrokeWidth: 5 }

/** An eraser draws in the colour of the board. */
export const penOf = ({ isEraser, color, strokeWidth, eraserStrokeWidth }: Tools): Pen =>
  isEraser ? { color: '#fff', width: eraserStrokeWidth } : { color, width: strokeWidth }

export const widest = 50

/** The chosen tool with another width; each keeps its own. */
export function withWidth(tools: Tools, width: number): Tools {
  const kept = Math.min(Math.max(Math.trunc(width), 1), widest)
  return { ...tools, [tools.isEraser ? 'eraserStrokeWidth' : 'strokeWidth']: kept }
}

export const defaultColors = [
  '#111011',
  '#797879',
  '#f63f31',
  '#b458af',
  '#132f99',
  '#0ba4f4',
  '#07a557',
  '#fadb0f',
  '#00fa9a',
] as const
