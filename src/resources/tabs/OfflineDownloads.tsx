/*
 * Shows a row that leads to the classroom's kept resources, but only while the device is known to
 * be offline and holds something for that classroom. The effect reads all kept downloads, picks
 * out this classroom and stores the result, which is then passed as data to the page that the row
 * opens.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { useHeld } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { OfflineClassroomRecord } from '@/records/offline'
import { keptDownloads } from '@/resources/offline/kept'
import { downloadsOf, useOfflineStore } from '@/resources/offline/store'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'

/** Without a connection, the way to what the device holds of this classroom. */
export function OfflineDownloads({ classroomId }: { classroomId: Id }) {
  const moves = useMoves()
  // Compared with false on purpose: a state that isn't known yet doesn't count as offline.
  const isOffline = useHeld(observables.getInternetReachableObservable) === false
  const [kept, setKept] = useState<OfflineClassroomRecord>()
  // Used only as a dependency of the effect, so a change in the store makes it read the kept
  // downloads again.
  const downloads = useOfflineStore(() => downloadsOf(auth.id))
  useEffect(() => {
    if (!isOffline) return
    // The cleanup sets this to false, so a slow answer for an earlier classroom or state can't
    // overwrite a newer one.
    let current = true
    void keptDownloads().then((all) => {
      if (current) setKept(all.find(({ classroom }) => sameId(classroom.id, classroomId)))
    })
    return () => {
      current = false
    }
  }, [isOffline, classroomId, downloads])
  // Both checks are needed, as kept holds its last value after the connection returns.
  if (!isOffline || !kept) return null
  return (
    <Touchable
      style={styles.row}
      pressed="shade"
      onPress={() => moves.push('DownloadedResources', { data: kept })}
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
