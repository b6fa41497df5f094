import { Path, Svg } from '@/platform/drawing'

// What the home shows at once: its font weighs more than a megabyte.
const glyphs = {
  pin: 'M16 12V4h1V2H7v2h1v8l-2 2v2h5.2v6h1.6v-6H18v-2l-2-2z',
  'pin-off':
    'M2 5.27L3.28 4 20 20.72 18.73 22l-5.93-5.93V22h-1.6v-6H6v-2l2-2v-.73l-6-6M16 12l2 2v2h-.18L8 6.18V4H7V2h10v2h-1v8z',
  'human-male-board':
    'M20 17a2 2 0 0 0 2-2V4a2 2 0 0 0-2-2H9.46c.35.61.54 1.3.54 2h10v11h-9v2M15 7v2H9v13H7v-6H5v6H3v-8H1.5V9a2 2 0 0 1 2-2H15M8 4a2 2 0 1 1-4 0 2 2 0 0 1 4 0z',
} as const

interface Props {
  name: keyof typeof glyphs
  size: number
  color: string
}

export const DrawnIcon = ({ name, size, color }: Props) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path d={glyphs[name]} fill={color} />
  </Svg>
)
