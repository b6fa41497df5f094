import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useHeld } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import type { UserWebsocket } from '@/core/services/realtime'
import { noInternetImage } from '@/images'
import { listenToNetwork } from '@/platform/network'
import { isWeb } from '@/platform/os'

/** Pages that work without a connection say so themselves. */
const quietRoutes = new Set([
  'Classrooms',
  'Courses',
  'RecordedCoursesDrafts',
  'CourseSuggestions',
  'Downloads',
  'DownloadedResources',
  'PdfFileViewer',
  'MusicPlayer',
  'PhotoViewer',
  'ClgClassrooms',
  'Programs',
])

/** Watches the network for the whole app, and tells the user while there is none. */
export function OfflineNotice({ userWebsocket }: { userWebsocket: UserWebsocket }) {
  const [offline, setOffline] = useState(false)
  const route = useHeld(observables.getPageRouteObservable)
  useEffect(() => {
    let settled: ReturnType<typeof setTimeout> | undefined
    const stop = listenToNetwork((reachable) => {
      clearTimeout(settled)
      settled = setTimeout(() => {
        setOffline(reachable !== true)
        userWebsocket.internetReachable = reachable
        if (reachable && !userWebsocket.connected && userWebsocket.autoReconnect) userWebsocket.connect()
        observables.triggerInternetReachableObservable(reachable)
      }, 1000)
    })
    return () => {
      clearTimeout(settled)
      stop()
    }
  }, [userWebsocket])
  return (
    <>
      {/* The picture of the pages' own notices: a browser couldn't fetch it any more when it is needed. */}
      {isWeb && <Image source={noInternetImage} style={styles.held} loading="eager" />}
      {offline && !quietRoutes.has(route ?? '') && (
        <View style={styles.strip} accessibilityRole="alert">
          <Text style={styles.text}>No Internet Connection</Text>
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  held: { display: 'none' },
  strip: { height: 50, alignItems: 'center', justifyContent: 'center', backgroundColor: '#cc0000' },
  text: { color: '#fff', fontWeight: '600', fontSize: 16, letterSpacing: 0.5 },
})
