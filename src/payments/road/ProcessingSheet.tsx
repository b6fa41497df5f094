import { useState } from 'react'
import { showToast } from '@/core/common/toast'
import { BottomSheet } from '@/ui/BottomSheet'
import { ProcessPayment } from './ProcessPayment'

/** Covers a page that pays. Only the app itself may take it away; the payment goes on all the same. */
export function ProcessingSheet({ busy, onHide }: { busy: boolean; onHide?: () => void }) {
  const [isHidden, setIsHidden] = useState(false)
  if (!busy && isHidden) setIsHidden(false)
  return (
    <BottomSheet
      isVisible={busy && !isHidden}
      sticky
      modalProps={{ onRequestClose: () => showToast('Please complete your payment') }}
      onForceCloseModal={() => {
        setIsHidden(true)
        onHide?.()
      }}
    >
      <ProcessPayment />
    </BottomSheet>
  )
}
