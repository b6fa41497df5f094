import { useRef, useState } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import type { PlayerHandle, PlayerProps } from '@/platform/audio/types'
import { os } from '@/platform/os'
import { useFileAddress } from '@/ui/files/useFileAddress'
import {
  elapsedOf,
  finished,
  isAtEnd,
  loaded,
  mediaAtStart,
  reported,
  sought,
  type MediaKind,
  type MediaState,
} from './mediaState'

interface Options {
  /** None until the file has been found. */
  uri: string | undefined
  autoplay: boolean
  kind?: MediaKind
}

/** One playing file: its state, what the user does to it, and what its player in `src/platform` is given. */
export function useMedia({ uri, autoplay, kind = 'sound' }: Options) {
  const [state, setState] = useState(() => mediaAtStart(!autoplay))
  const handle = useRef<PlayerHandle>(null)
  const change = (part: Partial<MediaState>) => setState((now) => ({ ...now, ...part }))
  /** Couldn't be reached. A player whose address goes and returns asks for it again. */
  const [lost, setLost] = useState<string>()
  const lostAt = useRef<number>(undefined)
  const address = useFileAddress(uri)
  useObservable(observables.getInternetReachableObservable, (reachable) => reachable && setLost(undefined))
  const isHeld = kind === 'video' && state.thumb !== undefined

  const seek = (to: number) => {
    const at = Date.now()
    handle.current?.seek(to)
    setState((now) => sought(now, to, at))
  }
  const player: PlayerProps = {
    ref: handle,
    uri: lost === address ? undefined : address,
    paused: state.paused || isHeld,
    muted: state.muted,
    rate: state.rate,
    onLoadStart: () => {
      const isAgain = lostAt.current !== undefined
      setState(({ rate, paused }) => mediaAtStart(isAgain ? paused : !autoplay, rate))
    },
    onLoad: (media) => {
      setState((now) => loaded(now, media))
      if (lostAt.current) seek(lostAt.current)
      lostAt.current = undefined
    },
    onFailed: () => {
      lostAt.current ??= state.position
      setLost(address)
    },
    onTime: (seconds) => {
      const at = Date.now()
      setState((now) => reported(now, seconds, at))
    },
    onEnd: () => {
      setState(finished)
      if (os === 'android') handle.current?.seek(0)
    },
    onBuffering: (buffering) => change({ buffering }),
    onPaused: (paused) => isHeld || change({ paused }),
  }
  return {
    ...state,
    elapsed: elapsedOf(state, kind),
    player,
    seek,
    setPaused: (paused: boolean) => change({ paused }),
    setMuted: (muted: boolean) => change({ muted }),
    setRate: (rate: number) => change({ rate }),
    /** Play or pause; from the end it plays anew. */
    toggle: () => {
      if (lost) {
        setLost(undefined)
        return change({ paused: false })
      }
      if (state.paused && isAtEnd(state, kind)) seek(0)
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
