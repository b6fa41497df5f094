import { Assets } from '@react-navigation/elements'
import { Image } from 'expo-image'
import { StyleSheet, Text, View } from 'react-native'
import { useHeld } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { useConnection } from '@/core/services/connection'
import { noInternetImage } from '@/images'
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

/** Tells the user while there is no network. */
export function OfflineNotice() {
  const isOffline = useConnection() === 'none'
  const route = useHeld(observables.getPageRouteObservable)
  return (
    <>
      {/* What pages show then: a browser couldn't fetch it any more when it is needed. */}
      {isWeb &&
        [noInternetImage, ...Assets].map((picture, at) => (
          <Image key={at} source={picture} style={styles.held} loading="eager" />
        ))}
      {isOffline && !quietRoutes.has(route ?? '') && (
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
