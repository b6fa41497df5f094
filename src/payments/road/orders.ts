import { errand } from '@/core/services/outbox'
import { auth } from '@/core/user/session'
import type { Order } from '@/payments/gateways/gateway'
import { gatewayOf, proofs, type Taken } from './proofs'

interface Asked extends Taken {
  time: number
}

/** Nobody agrees to a purchase any more after so long. */
const patience = 7 * 24 * 3_600_000

/**
 * What the payer was asked for, before anybody knows of an answer: the app may be closed over the question, or a parent
 * agrees later. It is looked at again at each start, and becomes a proof once it was paid.
 */
const asked = errand<Asked, Taken | undefined>('order', {
  secret: true,
  async send({ time, ...taken }) {
    const payer = auth.id
    // It has become one already.
    if (proofs.waiting(taken.course)) return undefined
    const proof = await gatewayOf(taken)?.find?.(taken.proof)
    if (proof) {
      await proofs.keep(taken.course, { ...taken, proof }, payer)
      return { ...taken, proof }
    }
    if (Date.now() > time + patience) return undefined
    throw { status: 503 }
  },
  done: (taken) => taken && void proofs.post(taken.course, taken).catch(() => undefined),
})

/** Takes the money. What it resolves with is stored: the services hear of it at the next start, or by `proofs.post`. */
export async function takeMoney(
  payment: Omit<Taken, 'proof'>,
  order: Order,
  begin: () => void,
): Promise<Taken> {
  const payer = auth.id
  const id = `${payment.course} ${order.fee.inAppProductID}`
  const proof = await gatewayOf(payment)!.take(order, {
    former: asked.waiting(id)?.proof,
    keep: (wanted) => asked.keep(id, { ...payment, proof: wanted, time: Date.now() }, payer),
    begin,
  })
  const taken = { ...payment, proof }
  await proofs.keep(payment.course, taken, payer)
  await asked.drop(id)
  return taken
}
