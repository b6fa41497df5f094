import { useRef, useState } from 'react'
import type { PlayerHandle, PlayerProps } from '@/platform/audio/types'
import { os } from '@/platform/os'
import { useFileAddress } from '@/ui/files/useFileAddress'
import { finished, loaded, mediaAtStart, progressOf, reported, sought, type MediaState } from './mediaState'

interface Options {
  /** None until the file has been found. */
  uri: string | undefined
  autoplay: boolean
  /** A video stands still while the slider is dragged; a sound plays on. */
  holdsWhileSliding?: boolean
}

/** One playing file: its state, what the user does to it, and what its player in `src/platform` is given. */
export function useMedia({ uri, autoplay, holdsWhileSliding = false }: Options) {
  const [state, setState] = useState(() => mediaAtStart(!autoplay))
  const handle = useRef<PlayerHandle>(null)
  const change = (part: Partial<MediaState>) => setState((now) => ({ ...now, ...part }))
  const sliding = state.thumb !== undefined
  const progress = progressOf(state)

  const seek = (to: number) => {
    const at = Date.now()
    handle.current?.seek(to)
    setState((now) => sought(now, to, at))
  }
  const player: PlayerProps = {
    ref: handle,
    uri: useFileAddress(uri),
    paused: state.paused || (holdsWhileSliding && sliding),
    muted: state.muted,
    rate: state.rate,
    onLoadStart: () => setState(({ rate }) => mediaAtStart(!autoplay, rate)),
    onLoad: (media) => setState((now) => loaded(now, media)),
    onTime: (seconds) => {
      const at = Date.now()
      setState((now) => reported(now, seconds, at))
    },
    onEnd: () => {
      setState(finished)
      if (os === 'android') handle.current?.seek(0)
    },
    onBuffering: (buffering) => change({ buffering }),
    onPaused: (paused) => sliding || change({ paused }),
  }
  return {
    ...state,
    sliding,
    progress,
    player,
    seek,
    setPaused: (paused: boolean) => change({ paused }),
    setMuted: (muted: boolean) => change({ muted }),
    setRate: (rate: number) => change({ rate }),
    /** Play or pause; from the end it plays anew. */
    toggle: (atEnd = state.ended || progress >= 1) => {
      if (state.paused && atEnd) seek(0)
      change({ paused: !state.paused })
    },
    /** Shows the start without moving the player, until it reports again. */
    showStart: () => change({ position: 0 }),
    slide: (thumb: number) => change({ thumb }),
    release: (to: number) => {
      seek(to)
      change({ thumb: undefined })
    },
  }
}

export type Media = ReturnType<typeof useMedia>
