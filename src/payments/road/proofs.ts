import { showFailure, showToast } from '@/core/common/toast'
import { somethingWrong } from '@/core/services/failure'
import { errand } from '@/core/services/outbox'
import { gateways } from '@/payments/gateways'
import type { Id } from '@/records/common'
import type { PaymentGateway } from '@/records/fee'
import { sayProcessing } from './sayProcessing'
import { settleLocked } from './settle'

export interface Taken {
  gateway: PaymentGateway
  proof: unknown
  course: Id
  /** What the course showed before. */
  before: string
  /** What the payer reads once it counts. */
  words: string
}

/**
 * What a gateway has taken and the services don't know of yet. It is stored before they are told for the first time,
 * and told again at every start until they have answered.
 */
export const proofs = errand<Taken, boolean>('payment', {
  secret: true,
  async send({ gateway, proof, course }) {
    const way = gateways[gateway]
    return typeof way === 'object' && way.confirm(proof, course)
  },
  async done(isPaid, { course, before, words }) {
    if (!isPaid) {
      sayProcessing()
      await settleLocked(course, before, 1)
      return
    }
    if (words) showToast(words)
    await settleLocked(course, before)
  },
  /** An earlier answer may have been lost, and a second try is refused: the course knows. */
  async refused(_failure, { gateway, course, before, words }) {
    if (!(await settleLocked(course, before, 1))) {
      const way = gateways[gateway]
      return typeof way === 'object' && way.isFree ? showFailure(somethingWrong) : sayProcessing()
    }
    if (words) showToast(words)
  },
})
