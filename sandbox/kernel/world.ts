import { day, stamp } from './clock'
import type { Connection } from './realtime'
import type { Fault, Seen } from './controls'

/**
 * One institution with all that happens in it. Each host name has its own, made when it is first asked for,
 * so tests that run side by side never meet.
 */
export class World {
  /** What the clock is ahead of the machine's, in milliseconds. */
  ahead = 0
  healthy = true
  readonly seen: Seen[] = []
  readonly faults: Fault[] = []
  readonly notBuilt = new Set<string>()
  readonly leaks: string[] = []
  readonly connections = new Set<Connection>()
  #lastId = 1_000_000

  constructor(readonly name: string) {}

  now(): Date {
    return new Date(Date.now() + this.ahead)
  }

  /** So many days before today's midnight, with seconds that tell records apart. */
  daysAgo(days: number, id = 0): string {
    const midnight = Math.floor(this.now().getTime() / day) * day
    return stamp(midnight - days * day + id * 137)
  }

  /** This moment as the services write times: UTC without a zone. */
  time(shift = 0): string {
    return stamp(this.now().getTime() + shift)
  }

  /** Ids of new records start far above those of the seed. */
  newId(): number {
    return ++this.#lastId
  }
}

const worlds = new Map<string, World>()

const nameOf = (host: string) => /^([\w-]+)\.localhost(:\d+)?$/.exec(host)?.[1]

/** Requests to 127.0.0.1, where the outside services live, belong to the institution whose page sent them. */
export function worldOf(host: string, origin?: string | null): World {
  const name = nameOf(host) ?? nameOf((origin ?? '').replace(/^https?:\/\//, '')) ?? 'localhost'
  let world = worlds.get(name)
  if (!world) worlds.set(name, (world = new World(name)))
  return world
}

/** The next request finds the institution as it was at the beginning. */
export function reset(world: World) {
  worlds.delete(world.name)
  for (const connection of world.connections) connection.close()
}

/** A value that each institution has for itself, made when it is first needed. */
export function perWorld<T>(make: (world: World) => T): (world: World) => T {
  const made = new WeakMap<World, { value: T }>()
  return (world) => {
    let entry = made.get(world)
    if (!entry) made.set(world, (entry = { value: make(world) }))
    return entry.value
  }
}
