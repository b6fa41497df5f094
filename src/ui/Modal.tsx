import { StyleSheet, type ModalProps } from 'react-native'
import { GestureRoot } from '@/platform/motion'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { PlatformModal } from '@/platform/modal'
import { ToastHost } from './ToastHost'

interface Props extends ModalProps {
  /** The app needs the screen: the owner hides the modal here. */
  onForceCloseModal?: () => void
}

/** The one container of everything that lies over a page. It never hides itself. */
export function Modal({ onForceCloseModal, visible = true, children, ...rest }: Props) {
  useObservable(observables.getForceCloseModalObservable, (close) => {
    if (close === true && visible) onForceCloseModal?.()
  })
  return (
    <PlatformModal visible={visible} {...rest}>
      <GestureRoot style={styles.all}>
        {children}
        {visible && <ToastHost overDialog />}
      </GestureRoot>
    </PlatformModal>
  )
}

const styles = StyleSheet.create({ all: { flex: 1 } })
