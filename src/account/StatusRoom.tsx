import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { variables } from '@/core/common/theme'

/** The room behind the status bar, whose signs are white. */
export function StatusRoom() {
  const { top } = useSafeAreaInsets()
  return <View style={{ height: top, backgroundColor: variables.primaryColor }} />
}
