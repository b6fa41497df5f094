import { useImperativeHandle, useRef } from 'react'
import { WebView } from 'react-native-webview'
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
  return (
    <WebView
      ref={view}
      style={{ height, flex: 0, backgroundColor: '#000' }}
      // The site plays only within a page that has an address.
      source={{ html: playerPage(address), baseUrl: new URL(address).origin }}
      originWhitelist={['https://*', 'http://*']}
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      onMessage={({ nativeEvent }) => hear(nativeEvent.data, props)}
    />
  )
}
