import { showFailure, showToast } from '@/core/common/toast'
import { somethingWrong } from '@/core/services/failure'
import { errand } from '@/core/services/outbox'
import { gateways } from '@/payments/gateways'
import type { Id } from '@/records/common'
import type { PaymentGateway } from '@/records/fee'
import { sayProcessing } from './sayProcessing'
import { longLooks, settleLocked } from './settle'

export interface Taken {
  gateway: PaymentGateway
  proof: unknown
  course: Id
  /** What the course showed before. */
  before: string
  /** What the payer reads once it counts. */
  words: string
  /** The payer isn't in the course yet, and could be led to pay again until it shows. */
  joins?: boolean
}

const gatewayOf = ({ gateway }: Taken) => {
  const way = gateways[gateway]
  return typeof way === 'object' ? way : undefined
}

/**
 * What a gateway has taken and the services don't know of yet. It is stored before they are told for the first time,
 * and told again at every start until they have answered.
 */
export const proofs = errand<Taken, boolean>('payment', {
  secret: true,
  send: async (taken) => !!(await gatewayOf(taken)?.confirm(taken.proof, taken.course)),
  async done(isPaid, taken) {
    const { proof, course, before, words } = taken
    if (!isPaid) {
      sayProcessing()
      await settleLocked(course, before, 1)
      return
    }
    if (words) showToast(words)
    await gatewayOf(taken)?.finish?.(proof, course)
    const isShown = await settleLocked(course, before, taken.joins ? longLooks : undefined)
    if (taken.joins && !isShown) sayProcessing()
  },
  /** An earlier answer may have been lost, and a second try is refused: the course knows. */
  async refused(_failure, taken) {
    const { proof, course, before, words } = taken
    const way = gatewayOf(taken)
    if (!(await settleLocked(course, before, 1)))
      return way?.isFree ? showFailure(somethingWrong) : sayProcessing()
    if (words) showToast(words)
    await way?.finish?.(proof, course)
  },
})
