import { showFailure, showToast } from '@/core/common/toast'
import { failureText, isRefusal, somethingWrong } from '@/core/services/failure'
import { errand } from '@/core/services/outbox'
import { auth } from '@/core/user/session'
import { gateways } from '@/payments/gateways'
import type { Id } from '@/records/common'
import type { PaymentGateway } from '@/records/fee'
import { sayProcessing } from './sayProcessing'
import { settle } from './settle'
import { noteUnseen, untilSeen } from './unseen'

export interface Taken {
  gateway: PaymentGateway
  proof: unknown
  course: Id
  /** What the course showed before. */
  before: string
  /** What the payer reads once it counts. */
  words: string
}

export const gatewayOf = ({ gateway }: Pick<Taken, 'gateway'>) => {
  const way = gateways[gateway]
  return typeof way === 'object' ? way : undefined
}

interface Answer {
  isPaid: boolean
  /** Why the services refuse the proof. */
  refusal?: string
}

/**
 * What a gateway has taken and the services don't know of yet. It is stored before they are told for the first time,
 * and told again at every start until they have answered.
 */
export const proofs = errand<Taken, Answer>('payment', {
  secret: true,
  async send(taken) {
    const { proof, course, before } = taken
    const way = gatewayOf(taken)
    if (!way) return { isPaid: false }
    const payer = auth.id
    const answer = await way.confirm(proof, course).then(
      (isPaid): Answer => ({ isPaid }),
      (failure: unknown): Answer => {
        if (!isRefusal(failure)) throw failure
        return { isPaid: false, refusal: failureText(failure, '') }
      },
    )
    // Refused or not, the money has been taken.
    if (answer.isPaid || !way.isFree) await noteUnseen(payer, course, before)
    return answer
  },
  async done({ isPaid, refusal }, taken) {
    const { proof, course, before, words } = taken
    const way = gatewayOf(taken)
    // An earlier answer may have been lost, and a second try is refused: the course knows.
    if (isPaid || (await settle(course, before))) {
      if (words) showToast(words)
      way?.finish?.(proof)
      await untilSeen(course)
    } else if (way?.isFree) showFailure(somethingWrong)
    else {
      if (refusal) showFailure(refusal)
      else sayProcessing()
      void untilSeen(course).then((isSeen) => isSeen && way?.finish?.(proof))
    }
  },
})
