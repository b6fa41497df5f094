import { refuse } from './refusal'
import { perWorld, type World } from './world'

const cardPayments = perWorld(() => new Map<string, ((method: string) => void) | 'succeeded'>())
/** The card provider tells the institution once a card has been charged. */
export const onCardPaid = (world: World, secret: string, paid: (method: string) => void) =>
  void cardPayments(world).set(secret, paid)

/** The services that don't belong to the platform. A token that reaches them is a leak. */
export function outside(world: World, path: string, headers: Headers): unknown {
  // Phones in the same network have one address for everything here.
  const isApart = headers.get('host')?.startsWith('127.0.0.1')
  if (isApart && headers.has('authorization')) {
    world.leaks.push(path)
    console.error(`[${world.name}] a token was sent to ${path}`)
  }
  if (path === '/outside/error-reports') return { ok: true }
  if (path.startsWith('/outside/card-payments/')) {
    const [, , , secret = '', method = ''] = path.split('/')
    const paid = cardPayments(world).get(secret) ?? refuse(404, 'No such payment')
    if (path.endsWith('/state')) return { status: paid === 'succeeded' ? paid : 'requires_payment_method' }
    if (paid === 'succeeded') return refuse(400, 'Paid already')
    cardPayments(world).set(secret, 'succeeded')
    paid(method)
    return { ok: true }
  }
  if (path !== '/outside/ip-location') return refuse(404, 'Not found')
  return {
    ip: '203.0.113.24',
    country: 'India',
    country_code: 'IN',
    calling_code: '91',
    currency: { code: 'INR', name: 'Indian rupee' },
  }
}
