import { useState } from 'react'
import { Modal, type ModalProps } from 'react-native'

/** The browser stacks dialogs in the order in which they were put into the page, so each is put there when it opens. */
export function PlatformModal({ visible = true, onDismiss, ...rest }: ModalProps) {
  const [inPage, putInPage] = useState(visible)
  if (visible && !inPage) putInPage(true)
  if (!visible && !inPage) return null
  return (
    <Modal
      {...rest}
      visible={visible}
      onDismiss={() => {
        putInPage(false)
        onDismiss?.()
      }}
    />
  )
}
