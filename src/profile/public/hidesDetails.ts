import { sameId } from '@/core/common/ids'
import { auth, getEnterprise } from '@/core/user/session'

/** The platform's own account sees no private details of an institution's people. */
export const hidesDetails = () => {
  const { enterpriseID, tavrinUserID } = getEnterprise()
  return enterpriseID !== 'TAVRIN' && sameId(auth.id, tavrinUserID)
}
