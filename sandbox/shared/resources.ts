import type { World } from '../kernel/world'
import { resources, type Resource } from '../seed/resources'

export const inside = (world: World, scope: Resource['scope'], of: number, group: number | null) =>
  resources(world).where((row) => row.scope === scope && row.of === of && row.groupID === group)

/** A classroom takes something of its course, with all that lies in it. */
export function copyInto(
  world: World,
  of: number,
  from: Resource,
  groupID: number | null,
  user: number,
): Resource {
  const copy = resources(world).add({
    ...from,
    id: world.newId(),
    scope: 'classroom',
    of,
    groupID,
    user,
    time: world.time(),
    from: from.id,
  })
  for (const each of inside(world, 'course', from.of, from.id)) copyInto(world, of, each, copy.id, user)
  return copy
}

/** The same for a new classroom, which is filled from a list. */
export function takeResources(world: World, ids: number[], classroom: number, user: number) {
  for (const id of ids)
    copyInto(world, classroom, resources(world).need(id, 'Resource not found'), null, user)
}
