import Ionicons from '@expo/vector-icons/Ionicons'
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { variables } from '@/core/theme'
import { os } from '@/platform/os'
import { touch } from './design'
import { Touchable } from './Touchable'

interface Props {
  onBackPress?: () => void
  middleComponent?: { text: string }
  /** Stands before the title. */
  image?: ReactNode
  onPressHeader?: () => void
  rightComponent?: ReactNode
}

const ios = os === 'ios'

/** The title bar of pages that draw their own. */
export function Header({ onBackPress, middleComponent, image, onPressHeader, rightComponent }: Props) {
  const { top } = useSafeAreaInsets()
  // The page reaches up behind the status bar.
  const behind = { height: (ios ? 44 : 56) + top, paddingTop: top }
  return (
    <View style={[styles.bar, behind]}>
      <Touchable
        style={[styles.back, !image && styles.apart]}
        onPress={onBackPress}
        accessibilityLabel="Back"
      >
        <Ionicons name={ios ? 'chevron-back' : 'arrow-back'} size={ios ? 33 : 25} color="#fff" />
      </Touchable>
      {middleComponent && (
        <Pressable style={styles.middle} onPress={onPressHeader} disabled={!onPressHeader}>
          {image}
          <Text style={[styles.title, !!image && styles.after]} numberOfLines={1} accessibilityRole="header">
            {middleComponent.text}
          </Text>
        </Pressable>
      )}
      {rightComponent ? <View style={styles.right}>{rightComponent}</View> : <View style={styles.nothing} />}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    paddingHorizontal: ios ? 0 : 5,
    backgroundColor: variables.primaryColor,
  },
  back: {
    minWidth: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    ...(ios ? { paddingLeft: 5 } : { paddingHorizontal: 15 }),
  },
  apart: { marginRight: 10 },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center', height: '100%' },
  title: { flex: 1, color: '#fff', fontSize: 20, fontWeight: 'bold', textAlign: ios ? 'center' : 'left' },
  after: { marginLeft: 5 },
  right: { flexDirection: 'row', alignItems: 'center' },
  nothing: { minWidth: 50 },
})
