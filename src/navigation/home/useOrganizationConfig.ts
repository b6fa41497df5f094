import { useEffect } from 'react'
import { getOrganizationByIdApi } from '@/api/organizations'
import { sameId } from '@/core/common/ids'
import { organization, setOrganization, user, useSession } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { useLoad } from '@/ui/data/useLoad'

/** Makes the user's organisation known to the app: at once from the device, then from the server. */
export function useOrganizationConfig() {
  const id = useSession(() => user.organizationID)
  const { data } = useLoad(['organization', id], () => getOrganizationByIdApi(id!), { when: !!id })
  useEffect(() => {
    if (!id) return
    let open = true
    void storage.get('organization').then((stored) => {
      // The device may still hold that of whoever used it before.
      if (open && sameId(stored?.id, id) && !organization.id) setOrganization(stored!)
    })
    return () => void (open = false)
  }, [id])
  useEffect(() => {
    if (!data?.id) return
    setOrganization(data)
    void storage.set('organization', data).catch(() => undefined)
  }, [data])
}
