import { createHash, randomBytes } from 'node:crypto'
import { people, type Person } from '../seed/people'
import { day } from './clock'
import { perWorld, type World } from './world'

/**
 * A token tells whose it is, so people stay signed in when the sandbox starts again. It holds for a month, unless it
 * is revoked before.
 */
const lifetime = 30 * day
const seal = (text: string) => createHash('sha256').update(`sandbox ${text}`).digest('hex').slice(0, 24)

interface Revoked {
  tokens: Set<string>
  /** Everything issued to a user up to that moment. */
  users: Map<number, number>
}
const revoked = perWorld((): Revoked => ({ tokens: new Set(), users: new Map() }))

export function issue(world: World, person: Person): string {
  const text = `${person.id}.${world.now().getTime()}.${randomBytes(6).toString('hex')}`
  return `Bearer ${text}.${seal(text)}`
}

export function ownerOf(world: World, token?: string | null): Person | undefined {
  const [, text, id, time, mark] = /^Bearer ((\d+)\.(\d+)\.\w+)\.(\w+)$/.exec(token ?? '') ?? []
  if (!text || seal(text) !== mark) return undefined
  if (Number(time) + lifetime < world.now().getTime()) return undefined
  const { tokens, users } = revoked(world)
  if (tokens.has(token!) || (users.get(Number(id)) ?? 0) >= Number(time)) return undefined
  return people(world).get(Number(id))
}

export const revoke = (world: World, token: string) => void revoked(world).tokens.add(token)
export const revokeAll = (world: World, id: number) =>
  void revoked(world).users.set(id, world.now().getTime())
