import { getOrganizationBankDetailsApi } from '@/api/organizations'
import type { Id } from '@/records/common'
import { useLoad } from '@/ui/data/useLoad'

/** The account that receives an organisation's money; null once the service has said that there is none. */
export function usePayoutAccount(id: Id, when = true) {
  const load = useLoad(['organizationBank', id], () => getOrganizationBankDetailsApi(id), { when })
  const { data, current } = load
  // Whoever adds an account replaces the one that there may be, so an old or missing answer doesn't count.
  return { ...load, data: data?.name ? data : current ? null : undefined }
}
