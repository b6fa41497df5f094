import { StatusBar, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { variables } from '@/core/theme'
import { os } from '@/platform/os'

/** Colours the phone's status bar. Only on iOS does that take room: a strip as tall as the bar. */
export function AppStatusBar({ backgroundColor }: { backgroundColor?: string }) {
  const { top } = useSafeAreaInsets()
  const color = backgroundColor || variables.primaryColor
  if (os === 'android') return <StatusBar backgroundColor={color} barStyle="light-content" />
  return (
    <View style={{ height: top, backgroundColor: color }}>
      <StatusBar barStyle="light-content" />
    </View>
  )
}
