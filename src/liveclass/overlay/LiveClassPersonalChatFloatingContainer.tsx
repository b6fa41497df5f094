import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useHeld } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { setFloatingHeight, useHasFoot, useIsBare, useTabBarHeight } from '@/ui/navigation/foot'
import { ChatIcon } from './ChatIcon'
import { LiveliveClassroomsInfo } from './LiveliveClassroomsInfo'
import { placesOn } from './places'

/** In the corner of most pages: the classes that are live now, and the way to the personal chats. */
export function LiveClassPersonalChatFloatingContainer() {
  const { hasBubble, hasChat } = placesOn(useHeld(observables.getPageRouteObservable) ?? '')
  const insets = useSafeAreaInsets()
  const hasFoot = useHasFoot()
  const [height, setHeight] = useState(0)
  const tabs = useTabBarHeight()
  // Without tabs, above the button or the text box at the foot of a page.
  const above = tabs ? 10 : 84 + insets.bottom
  // Lists end above the tabs.
  const reach = height && height + above
  useEffect(() => setFloatingHeight(reach), [reach])
  useEffect(() => () => setFloatingHeight(0), [])
  if (useIsBare()) return null
  return (
    <View
      style={[styles.corner, { right: Math.max(10, insets.right), bottom: tabs + above }]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {hasBubble && !hasFoot && <LiveliveClassroomsInfo />}
      {hasChat && <ChatIcon />}
    </View>
  )
}

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    width: 70,
    alignItems: 'center',
    gap: 10,
    pointerEvents: 'box-none',
  },
})
