import { joinBySkipGatewayApi } from '@/api/coursePurchase'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import type { Gateway } from './gateway'

interface Proof {
  couponCode: string
  lpFeeReq?: ModuleFeeTreeRecord
  isRenewal?: boolean
}

/** Nothing is due: the services only have to let the student in. */
export const freeGateway: Gateway<Proof> = {
  isFree: true,
  async take({ couponCode, modules, more }, { begin }) {
    begin()
    return { couponCode, ...(modules && { lpFeeReq: modules }), isRenewal: !!more }
  },
  async confirm({ isRenewal, ...request }, course) {
    const reply = await joinBySkipGatewayApi(course, request)
    // An empty reply has renewed nothing; whoever joins is in the course all the same.
    return !isRenewal || !!reply
  },
}
