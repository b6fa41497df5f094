/*
 * Shapes people for answers, turning a stored picture into addresses.
 */
import { seedFile } from '../kernel/files'
import type { World } from '../kernel/world'
import { people, type Person } from '../seed/people'

export const picture = (face: Person['picture']) => {
  if (!face) return undefined
  const address = typeof face === 'string' ? face : seedFile(`face-${face}.jpg`)
  return { originalFile: address, thumbnail: address }
}

/**
 * Overrides password with undefined, which JSON leaves out. Children are viewed by the same
 * function, so they lose theirs too.
 */
export const viewUser = (world: World, person: Person): Record<string, unknown> => ({
  ...person,
  password: undefined,
  picture: undefined,
  profilePic: picture(person.picture),
  children: person.children?.map((id) => viewUser(world, people(world).need(id, 'Child Not Found'))),
})
