import { useImperativeHandle, useRef } from 'react'
import { WebView } from 'react-native-webview'
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes'
import { openLink } from '@/platform/links'
import { os } from '@/platform/os'
import { handleOf, hear, playerPage } from './playerPage'
import type { VideoSiteProps } from './types'

/** The video site's own player. */
export function VideoSitePlayer(props: VideoSiteProps) {
  const { address, height } = props
  const view = useRef<WebView>(null)
  useImperativeHandle(props.ref, () =>
    handleOf((func, args) =>
      view.current?.injectJavaScript(`command('${func}', ${JSON.stringify(args)}); true`),
    ),
  )
  // iOS also asks about the first page.
  const started = useRef('')
  /** Only the player: what it links to, the whole site included, opens outside the app. */
  const mayLoad = ({ url, isTopFrame, navigationType }: ShouldStartLoadRequest) => {
    if (isTopFrame === false && navigationType !== 'click') return true
    if (os === 'ios' && started.current !== address) {
      started.current = address
      return true
    }
    void openLink(url)
    return false
  }
  return (
    <WebView
      key={address}
      ref={view}
      style={{ height, flex: 0, backgroundColor: '#000' }}
      // The site plays only within a page that has an address.
      source={{ html: playerPage(address), baseUrl: new URL(address).origin }}
      // The others would be handed to the system, whatever they open.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={mayLoad}
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      onMessage={({ nativeEvent }) => hear(nativeEvent.data, props)}
    />
  )
}
