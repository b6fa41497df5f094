import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { useHeld } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { OfflineClassroomRecord } from '@/records/offline'
import { keptDownloads } from '@/resources/offline/kept'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { Touchable } from '@/ui/Touchable'

/** Without a connection, the way to what the device holds of this classroom. */
export function OfflineDownloads({ classroomId }: { classroomId: Id }) {
  const navigation = useNavigation<AppNavigation>()
  const isOffline = useHeld(observables.getInternetReachableObservable) === false
  const [kept, setKept] = useState<OfflineClassroomRecord>()
  useEffect(() => {
    // A browser couldn't fetch the page any more when it is needed.
    void import('@/resources/downloads/DownloadedResources').catch(() => undefined)
  }, [])
  useEffect(() => {
    if (!isOffline) return
    let current = true
    void keptDownloads().then((all) => {
      if (current) setKept(all.find(({ classroom }) => sameId(classroom.id, classroomId)))
    })
    return () => {
      current = false
    }
  }, [isOffline, classroomId])
  if (!isOffline || !kept) return null
  return (
    <Touchable
      style={styles.row}
      pressed="shade"
      onPress={() => push(navigation, 'DownloadedResources', { data: kept })}
    >
      <Icon name="download-outline" color={colors.accent} />
      <Text style={[text.strong, styles.words]}>Offline Downloads</Text>
      <Icon name="chevron-forward" size={20} color={colors.faint} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 56,
    paddingHorizontal: space.l,
    backgroundColor: colors.tint,
  },
  words: { flex: 1 },
})
