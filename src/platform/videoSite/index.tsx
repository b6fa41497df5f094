import { WebView } from 'react-native-webview'
import { hear, playerPage } from './playerPage'
import type { VideoSiteProps } from './types'

/** The video site's own player. */
export function VideoSitePlayer(props: VideoSiteProps) {
  const { address, height } = props
  return (
    <WebView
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
