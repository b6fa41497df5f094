import type { Call } from './call'
import { refuse } from './refusal'
import { perWorld, type World } from './world'

export type Scope = 'organization' | 'department' | 'program' | 'course' | 'classroom' | 'section'

/** A student's fees for a course: how far they are paid, and when the access ends if they stay unpaid. */
export interface Plan {
  planStart: string
  planExpiry: string
  planEnd?: string
  disableAccess?: { nextDisableTime: string }
  /** A card pays it. */
  paymentSubscribed?: boolean
}

/** Who belongs to what, as what: one table for everything that has members. */
export interface Member {
  scope: Scope
  of: number
  user: number
  role: string
  time?: string
  pinned?: boolean
  plan?: Plan
  /** The modules of a recorded course that were bought one by one. */
  modules?: number[]
  /** When this member's access ends. */
  archive?: string
}

class Members {
  #groups = new Map<string, Map<number, Member>>()
  #users = new Map<number, Map<string, Member>>()

  add(member: Member): Member {
    const group = `${member.scope} ${member.of}`
    const put = <A, B>(map: Map<A, Map<B, Member>>, a: A, b: B) =>
      (map.get(a) ?? map.set(a, new Map()).get(a)!).set(b, member)
    put(this.#groups, group, member.user)
    put(this.#users, member.user, group)
    return member
  }

  remove({ scope, of, user }: Pick<Member, 'scope' | 'of' | 'user'>) {
    this.#groups.get(`${scope} ${of}`)?.delete(user)
    this.#users.get(user)?.delete(`${scope} ${of}`)
  }

  get(scope: Scope, of: number, user?: number): Member | undefined {
    return user === undefined ? undefined : this.#groups.get(`${scope} ${of}`)?.get(user)
  }

  /** The members of one course, classroom … */
  in(scope: Scope, of: number): Member[] {
    return [...(this.#groups.get(`${scope} ${of}`)?.values() ?? [])]
  }

  /** What one user belongs to. */
  of(scope: Scope, user: number): Member[] {
    return [...(this.#users.get(user)?.values() ?? [])].filter((member) => member.scope === scope)
  }
}

const seeds: ((world: World) => Iterable<Member>)[] = []
/** Each seed adds the members of its own records. */
export const seedMembers = (seed: (world: World) => Iterable<Member>) => void seeds.push(seed)

export const members = perWorld((world) => {
  const all = new Members()
  for (const seed of seeds) for (const member of seed(world)) all.add(member)
  return all
})

/** Lets only members pass, and only those in one of these roles when any are named. */
export function needRole({ world, user }: Call, scope: Scope, of: number, ...roles: string[]): Member {
  const member = members(world).get(scope, of, user.id)
  if (!member || (roles.length && !roles.includes(member.role))) refuse(403, 'Access denied')
  return member
}
