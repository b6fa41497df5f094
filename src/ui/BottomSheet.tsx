import type { ReactNode } from 'react'
import { StyleSheet, type ModalProps, type StyleProp, type ViewStyle } from 'react-native'
import { Animated } from '@/platform/motion'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AskHost } from './AskHost'
import { Backdrop } from './Backdrop'
import { space } from './design'
import { KeyboardAvoider } from './KeyboardAvoider'
import { Modal } from './Modal'

interface Props {
  isVisible: boolean
  modalProps?: Omit<ModalProps, 'visible' | 'children'>
  /** The owner hides the sheet here; also what the back key and a tap above it do, unless they have their own. */
  onForceCloseModal?: () => void
  onBackdropPress?: () => void
  /** Neither the back key nor a tap above it closes the sheet. */
  sticky?: boolean
  /** The edges of the screen that the sheet itself keeps clear of. */
  edges?: readonly ('top' | 'bottom' | 'left' | 'right')[]
  backdropStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Rises from the bottom of the screen over the dimmed page. `Sheet` adds the usual heading. */
export function BottomSheet(props: Props) {
  const { isVisible, modalProps, onForceCloseModal, sticky, edges = ['top'], backdropStyle, children } = props
  const insets = useSafeAreaInsets()
  const close = sticky ? undefined : onForceCloseModal
  const clear = Object.fromEntries(
    edges.map((edge) => [`padding${edge[0]!.toUpperCase()}${edge.slice(1)}`, insets[edge]]),
  )
  return (
    <Modal
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={close}
      {...modalProps}
      visible={isVisible}
      onForceCloseModal={onForceCloseModal}
    >
      <KeyboardAvoider style={[styles.screen, clear]}>
        <Backdrop style={backdropStyle} onPress={props.onBackdropPress ?? close} />
        <Animated.View style={[styles.sheet, rise]}>{children}</Animated.View>
      </KeyboardAvoider>
      {isVisible && <AskHost />}
    </Modal>
  )
}

const rise = {
  animationName: { from: { transform: [{ translateY: 320 }] }, to: { transform: [{ translateY: 0 }] } },
  animationDuration: 250,
  animationTimingFunction: 'ease-out',
} as const

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  sheet: { width: '100%', maxWidth: 560, maxHeight: '100%', paddingTop: space.xl, pointerEvents: 'box-none' },
})
