import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { variables } from '@/core/theme'
import { os } from '@/platform/os'

/** Android draws a page behind its status bar, whose signs are white; on iOS `AppStatusBar` has taken that room. */
export function StatusRoom() {
  const { top } = useSafeAreaInsets()
  return os === 'ios' ? null : <View style={{ height: top, backgroundColor: variables.primaryColor }} />
}
