import { useState } from 'react'
import { BottomSheet } from '@/ui/BottomSheet'
import { ProcessPayment } from './ProcessPayment'

/** Covers a page that pays. Closing it ends nothing: the page's button stays busy. */
export function ProcessingSheet({ busy, onHide }: { busy: boolean; onHide?: () => void }) {
  const [isHidden, setIsHidden] = useState(false)
  if (!busy && isHidden) setIsHidden(false)
  return (
    <BottomSheet
      isVisible={busy && !isHidden}
      onForceCloseModal={() => {
        setIsHidden(true)
        onHide?.()
      }}
    >
      <ProcessPayment />
    </BottomSheet>
  )
}
