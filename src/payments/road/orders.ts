import { errand } from '@/core/services/outbox'
import { auth } from '@/core/user/session'
import type { Order } from '@/payments/gateways/gateway'
import { gatewayOf, proofs, type Taken } from './proofs'
import { isBeingPaid } from './underWay'

interface Asked extends Taken {
  time: number
}

/** Nobody agrees to a purchase any more after so long. */
const patience = 7 * 24 * 3_600_000

/**
 * What the payer was asked for, before anybody knows of an answer: the app may be closed over the question, or a parent
 * agrees later. It is looked at again after a failure and at each start, and becomes a proof once it was paid.
 */
const asked = errand<Asked, Taken | undefined>('order', {
  secret: true,
  async send({ time, ...taken }) {
    const payer = auth.id
    // It has become one already.
    if (proofs.waiting(taken.course)) return undefined
    // Whoever presses again is told the outcome there.
    if (await isBeingPaid(taken.course)) throw { status: 503 }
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
  const gateway = gatewayOf(payment)!
  const notes = {
    former: asked.waiting(id)?.proof,
    keep: (wanted: unknown) => asked.keep(id, { ...payment, proof: wanted, time: Date.now() }, payer),
    begin,
  }
  const proof = await gateway.take(order, notes).catch((error: unknown) => {
    // It may go through later, while the app stays open.
    const left = gateway.find && asked.waiting(id)
    if (left) void asked.post(id, left).catch(() => undefined)
    throw error
  })
  const taken = { ...payment, proof }
  await proofs.keep(payment.course, taken, payer)
  await asked.drop(id)
  return taken
}
