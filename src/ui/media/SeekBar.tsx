import { Slider } from '@/ui/gestures'
import { getVideoTimeString } from './times'
import type { Media } from './useMedia'

interface Props {
  media: Media
  /** The played part, the rest, and the thumb. */
  colors: readonly [played: string, rest: string, thumb: string]
}

/** Shows where a file plays; a drag or a tap moves it there. */
export function SeekBar({ media, colors }: Props) {
  const { duration, position, slide, release } = media
  return (
    <Slider
      at={duration ? (media.thumb ?? position) / duration : 0}
      colors={colors}
      disabled={!duration}
      label="Position"
      value={{
        min: 0,
        max: Math.round(duration),
        now: Math.round(position),
        text: getVideoTimeString(position),
      }}
      onSlide={(at) => slide(at * duration)}
      onRelease={(at) => release(at * duration)}
      onStep={(by) => release(position + by * 10)}
    />
  )
}
