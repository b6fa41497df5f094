import type { VideoSiteHandle, VideoSiteProps } from './types'

const inAttribute = (text: string) => text.replace(/[&"<>]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/**
 * A page that holds the video site's player and tells of it. The site's own scripts stay in their frame, out of reach
 * of the app.
 */
export const playerPage = (address: string): string => `<!doctype html>
<meta charset="utf-8" />
<meta name="viewport" content="width=device-width, initial-scale=1" />
<style>html, body, iframe { width: 100%; height: 100%; margin: 0; border: 0; background: #000 } body { overflow: hidden }</style>
<iframe src="${inAttribute(address)}" allow="autoplay; fullscreen; encrypted-media; picture-in-picture" allowfullscreen></iframe>
<script>
  const player = document.querySelector('iframe')
  const tell = (message) => {
    const text = JSON.stringify(message)
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text)
    else parent.postMessage(text, '*')
  }
  const ask = () => player.contentWindow.postMessage('{"event":"listening","id":1,"channel":"widget"}', '*')
  const asking = setInterval(ask, 500)
  const command = (func, args) =>
    player.contentWindow.postMessage(JSON.stringify({ event: 'command', func, args }), '*')
  let at = 0
  addEventListener('message', ({ source, data }) => {
    if (source === parent && source !== window) return Array.isArray(data) && command(...data)
    if (source !== player.contentWindow) return
    let message
    try {
      message = JSON.parse(data)
    } catch {
      return
    }
    if (message.event === 'onReady') {
      clearInterval(asking)
      tell({ ready: true })
    }
    const { duration, currentTime, playerState } = message.info || {}
    if (duration > 0) tell({ length: duration })
    if (currentTime !== undefined) at = currentTime
    if (playerState !== undefined) tell({ state: ['ended', 'playing'][playerState] || 'still', at })
  })
  document.addEventListener('fullscreenchange', () => tell({ fullScreen: !!document.fullscreenElement }))
</script>`

interface Message {
  ready?: boolean
  length?: number
  fullScreen?: boolean
  state?: 'playing' | 'ended' | 'still'
  at?: number
}

/** What the app can do with the player, each as a command to the page. */
export const handleOf = (command: (func: string, args: unknown[]) => void): VideoSiteHandle => ({
  seek: (seconds) => command('seekTo', [seconds, true]),
  pause: () => command('pauseVideo', []),
})

function read(text: unknown): Message {
  try {
    return (JSON.parse(String(text)) as Message | null) ?? {}
  } catch {
    return {}
  }
}

/** Hands on what the page tells. Anything within it can speak: what isn't understood says nothing. */
export function hear(text: unknown, { onReady, onLength, onFullScreen, onState }: VideoSiteProps) {
  const { ready, length, fullScreen, state, at = 0 } = read(text)
  if (ready) onReady?.()
  if (length !== undefined) onLength?.(length)
  if (fullScreen !== undefined) onFullScreen?.(fullScreen)
  if (state) onState?.(state, at)
}
