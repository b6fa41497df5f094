import { useState } from 'react'
import { BottomSheet } from '@/ui/BottomSheet'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { ProcessPayment } from './ProcessPayment'
import { sayUnfinished } from './underWay'

interface Props {
  busy: boolean
  /** While the payment can still be given up. */
  onClose?(): void
}

/** Covers a page that pays, and holds it. Only the app itself may take it away; the payment goes on all the same. */
export function ProcessingSheet({ busy, onClose }: Props) {
  const [isHidden, setIsHidden] = useState(false)
  if (!busy && isHidden) setIsHidden(false)
  const covers = busy && !isHidden
  useLeaveGuard(covers && !onClose, sayUnfinished)
  return (
    <BottomSheet
      isVisible={covers}
      sticky
      onBackdropPress={onClose}
      modalProps={{ onRequestClose: onClose ?? sayUnfinished }}
      onForceCloseModal={() => setIsHidden(true)}
    >
      <ProcessPayment />
    </BottomSheet>
  )
}
