import { joinBySkipGatewayApi } from '@/api/coursePurchase'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import type { Gateway } from './gateway'

interface Proof {
  couponCode: string
  lpFeeReq?: ModuleFeeTreeRecord
}

/** Nothing is due: the services only have to let the student in. */
export const freeGateway: Gateway<Proof> = {
  isFree: true,
  take: async ({ couponCode, modules }) => ({ couponCode, ...(modules && { lpFeeReq: modules }) }),
  async confirm(proof, course) {
    await joinBySkipGatewayApi(course, proof)
    return true
  },
}
