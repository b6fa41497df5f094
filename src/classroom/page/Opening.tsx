/*
 * Stands in for the classroom until it can be shown, and picks its view from `why`: a notice that
 * the classroom is gone, one that asks for permission, one for a failed load, or a loader when
 * there is no reason yet. It keeps no state of its own. The buttons run the callbacks from the
 * props, so what leaving or retrying does is up to the caller.
 */
import { StyleSheet, Text, View } from 'react-native'
import { manifest } from '@/core/user/manifest'
import { useWords } from '@/core/user/me'
import type { ApiErrorRecord } from '@/records/common'
import { AnimatingDots } from '@/ui/AnimatingDots'
import { CircularLoader } from '@/ui/CircularLoader'
import { space, text } from '@/ui/design'
import { FailedNotice, Notice } from '@/ui/Notice'

interface Props {
  /** Why the classroom doesn't show; nothing while it is on its way. */
  why?: 'gone' | 'permission' | ApiErrorRecord
  leave(): void
  openSettings(): void
  retry(): void
}

/** Fills the page until the classroom can be shown. */
export function Opening({ why, leave, openSettings, retry }: Props) {
  const words = useWords()
  // The two words have to be tested before the plain truthiness check: both are truthy strings,
  // and would otherwise reach FailedNotice as if they were error records.
  return (
    <View style={styles.page}>
      {why === 'gone' ? (
        <Notice
          icon="warning-outline"
          title={`${words.classroom} Not Found`}
          action={{ title: 'OK', onPress: leave }}
        />
      ) : why === 'permission' ? (
        <Notice
          icon="warning-outline"
          title="Permission Required"
          text={`${manifest.appName} need permission to access photos, media and files on your device. Allow permission to continue.`}
          action={{ title: 'Open Settings', onPress: openSettings }}
        />
      ) : why ? (
        <FailedNotice error={why} retry={retry} />
      ) : (
        <>
          <CircularLoader />
          <View style={styles.line}>
            <Text style={text.small}>Loading</Text>
            <AnimatingDots animationDelay={150} />
          </View>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s },
  line: { flexDirection: 'row', alignItems: 'center' },
})
