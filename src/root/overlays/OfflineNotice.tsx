import { Assets } from '@react-navigation/elements'
import { Image } from 'expo-image'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useHeld } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { useConnection } from '@/core/services/connection'
import { noInternetImage } from '@/images'
import { isWeb } from '@/platform/os'
import { setStripHeight } from '@/ui/navigation/foot'
import { useAnnounced } from '@/ui/useAnnounced'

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

const problem = 'No Internet Connection'
const height = 50

/** Tells the user while there is no network. */
export function OfflineNotice() {
  const isOffline = useConnection() === 'none'
  const route = useHeld(observables.getPageRouteObservable)
  const isShown = isOffline && !quietRoutes.has(route ?? '')
  useAnnounced(isShown ? problem : undefined)
  useEffect(() => setStripHeight(isShown ? height : 0), [isShown])
  return (
    <>
      {/* What pages show then: a browser couldn't fetch it any more when it is needed. */}
      {isWeb &&
        [noInternetImage, ...Assets].map((picture, at) => (
          <Image key={at} source={picture} style={styles.held} loading="eager" />
        ))}
      {isShown && (
        <View style={styles.strip} accessibilityRole="alert" accessibilityLiveRegion="polite">
          <Text style={styles.text}>{problem}</Text>
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  held: { display: 'none' },
  strip: { minHeight: height, alignItems: 'center', justifyContent: 'center', backgroundColor: '#cc0000' },
  text: { textAlign: 'center', color: '#fff', fontWeight: '600', fontSize: 16, letterSpacing: 0.5 },
})
