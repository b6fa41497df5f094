import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { showToast } from '@/core/common/toast'
import { useMoves } from '@/ui/navigation/useMoves'

/** Leads a payer who has no method to the page that adds one; whoever comes back without has changed their mind. */
export function useSentForMethod(isLacking: boolean, close: () => void) {
  const moves = useMoves()
  const wasSent = useRef(false)
  const onLacking = useEffectEvent(() => {
    if (wasSent.current) return close()
    wasSent.current = true
    showToast('Please add a payment method first')
    moves.goTo('Payments')
  })
  const isInFront = useIsFocused()
  useEffect(() => {
    if (isLacking && isInFront) onLacking()
  }, [isLacking, isInFront])
}
