/*
 * Shows the player's page in an iframe and talks with it by messages: commands are posted into the
 * frame, and its answers go to hear together with the current props.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { handleOf, hear, playerPage } from './playerPage'
import type { VideoSiteProps } from './types'

/** The video site's own player. */
export function VideoSitePlayer(props: VideoSiteProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(props.ref, () =>
    handleOf((...command) => frame.current?.contentWindow?.postMessage(command, '*')),
  )
  const onMessage = useEffectEvent((data: unknown) => hear(data, props))
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      // The window also gets messages from elsewhere, so only this frame's count. Without the
      // first check, a null source would equal the contentWindow of a detached frame.
      if (source && source === frame.current?.contentWindow) onMessage(data)
    }
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [])
  return (
    <iframe
      ref={frame}
      title="Video"
      srcDoc={playerPage(props.address)}
      allow="autoplay; fullscreen; encrypted-media; picture-in-picture"
      allowFullScreen
      style={{ width: '100%', height: props.height, border: 0 }}
    />
  )
}
