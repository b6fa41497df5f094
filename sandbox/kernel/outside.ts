import { refuse } from './refusal'
import type { World } from './world'

/** The two services that don't belong to the platform. A token that reaches them is a leak. */
export function outside(world: World, path: string, headers: Headers): unknown {
  if (headers.has('authorization')) {
    world.leaks.push(path)
    console.error(`[${world.name}] a token was sent to ${path}`)
  }
  if (path === '/outside/error-reports') return { ok: true }
  if (path !== '/outside/ip-location') return refuse(404, 'Not found')
  return {
    ip: '203.0.113.24',
    country: 'India',
    country_code: 'IN',
    calling_code: '91',
    currency: { code: 'INR', name: 'Indian rupee' },
  }
}
