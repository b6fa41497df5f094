import { useState } from 'react'
import { getAllPaymentMethodsOfCustomerApi } from '@/api/payments'
import { auth } from '@/core/user/session'
import { SetupIntentStatus } from '@/payments/hub/methodTypes'
import { useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'

/** What a payment can be made with, and what it is made with: the first method, until another is chosen or typed. */
export function useSavedMethods({ pays, isTyped }: { pays: boolean; isTyped: boolean }) {
  const methods = useLoad(['paymentMethods', auth.id], getAllPaymentMethodsOfCustomerApi, { when: pays })
  useReloadOnFocus(() => pays && methods.reload())
  const usable = methods.data?.filter(
    ({ setupIntentStatus }) => setupIntentStatus === SetupIntentStatus.VERIFIED,
  )
  const [chosen, choose] = useState<string>()
  // From the first character of a new method on, only "Change" puts a saved one in its place.
  const isNew = chosen === 'new' || (chosen === undefined && isTyped)
  return {
    usable,
    saved: !pays || isNew ? undefined : (usable?.find(({ id }) => id === chosen) ?? usable?.[0]),
    loading: methods.loading && !isNew,
    /** The user has none, as far as the provider knows now. */
    isLacking: pays && methods.current && !usable?.length,
    choose,
    chooseNew: () => choose('new'),
  }
}
