import { useEffect, useEffectEvent, useRef, type ComponentRef } from 'react'
import {
  findNodeHandle,
  NativeEventEmitter,
  NativeModules,
  StyleSheet,
  type HostComponent,
  type NativeModule,
  type ViewProps,
} from 'react-native'
import { ScreenCapturePickerView } from 'react-native-webrtc'
import { os } from '@/platform/os'
import type { ScreenBroadcast } from './types'

const { ScreenshareEventEmiter: events, ScreenCapturePickerViewManager: manager } = NativeModules as {
  ScreenshareEventEmiter?: NativeModule & { TOGGLE_SCREEN_SHARE: string }
  ScreenCapturePickerViewManager?: { show(handle: number): void }
}
const Picker = ScreenCapturePickerView as HostComponent<ViewProps>

/** An iPhone starts and ends the sharing of its screen itself, and then tells. Other devices leave it to the app. */
export function useScreenBroadcast(onToggled: (enabled: boolean) => void): ScreenBroadcast | undefined {
  const picker = useRef<ComponentRef<typeof Picker>>(null)
  const tell = useEffectEvent(onToggled)
  useEffect(() => {
    if (os !== 'ios' || !events) return
    const subscription = new NativeEventEmitter(events).addListener(
      events.TOGGLE_SCREEN_SHARE,
      ({ enabled }: { enabled: boolean }) => tell(enabled),
    )
    return () => subscription.remove()
  }, [])
  if (os !== 'ios') return undefined
  return {
    picker: <Picker ref={picker} style={styles.hidden} />,
    show() {
      const handle = findNodeHandle(picker.current)
      if (handle) manager?.show(handle)
    },
  }
}

const styles = StyleSheet.create({ hidden: { display: 'none' } })
