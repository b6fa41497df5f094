import { useState } from 'react'
import { BottomSheet } from '@/ui/BottomSheet'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { ProcessPayment } from './ProcessPayment'
import { sayUnfinished } from './underWay'

/** Covers a page that pays, and holds it. Only the app itself may take it away; the payment goes on all the same. */
export function ProcessingSheet({ busy }: { busy: boolean }) {
  const [isHidden, setIsHidden] = useState(false)
  if (!busy && isHidden) setIsHidden(false)
  const covers = busy && !isHidden
  useLeaveGuard(covers, sayUnfinished)
  return (
    <BottomSheet
      isVisible={covers}
      sticky
      modalProps={{ onRequestClose: sayUnfinished }}
      onForceCloseModal={() => setIsHidden(true)}
    >
      <ProcessPayment />
    </BottomSheet>
  )
}
