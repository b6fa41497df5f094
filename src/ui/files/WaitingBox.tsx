import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors, radius, shadow, space } from '@/ui/design'
import { Modal } from '@/ui/Modal'

/** Blocks the page while something of it is under way. The back key doesn't close it; its owner does. */
export function WaitingBox({
  onForceCloseModal,
  children,
}: {
  onForceCloseModal?: () => void
  children: ReactNode
}) {
  return (
    <Modal
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      onForceCloseModal={onForceCloseModal}
    >
      <View style={styles.dim}>
        <View style={styles.box} accessibilityLiveRegion="polite">
          {children}
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  dim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.2)' },
  box: {
    width: '85%',
    maxWidth: 420,
    padding: space.l,
    gap: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.raised,
  },
})
