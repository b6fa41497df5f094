import { useEffect, useState, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { somethingWrong } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { useLiveClassroomData } from '@/core/live/liveClassroomData'
import { showFailure } from '@/core/common/toast'
import { isOld } from '@/platform/arriving'
import type { LiveClassroomDataRecord } from '@/records/classroom'
import { confirm } from '@/ui/ask'
import { CircularLoader } from '@/ui/CircularLoader'

type Floating = ComponentType<{ liveClassroomData: LiveClassroomDataRecord }>

/** Lies above all pages while the user is in a live class, whose code is fetched with the first one. */
export function LiveClassFloatingContainer() {
  const request = useLiveClassroomData()
  const [Floating, setFloating] = useState<Floating>()
  const isWanted = !!request && !Floating
  useEffect(() => {
    if (!isWanted) return
    // Until it is there nobody can leave the class: it may not wait for the network.
    // oxlint-disable-next-line app/late-code
    import('./screen/FloatingClass').then(
      ({ FloatingClass }) => setFloating(() => FloatingClass),
      async () => {
        ClassroomPageObservables.triggerLiveClassroomDataObservable(undefined)
        if (!(await isOld())) showFailure(somethingWrong)
      },
    )
  }, [isWanted])
  useObservable(ClassroomPageObservables.getJitsiConnectionFailedObservable, () => {
    void confirm({
      title: 'Connection Error',
      text: 'You have been disconnected.',
      more: 'You may want to check your internet connection.',
      icon: 'wifi-outline',
      tone: 'danger',
      yes: 'OK',
    })
  })
  if (!request) return null
  if (Floating) return <Floating key={request.classroom.id} liveClassroomData={request} />
  return (
    <View style={styles.opening}>
      <CircularLoader size="large" color="#fff" />
    </View>
  )
}

const styles = StyleSheet.create({
  opening: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000',
  },
})
