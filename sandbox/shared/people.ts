import { seedFile } from '../kernel/files'
import { members } from '../kernel/members'
import type { World } from '../kernel/world'
import { organizations, type Organization } from '../seed/organizations'
import { people, type Person } from '../seed/people'

export const file = (address: string | undefined) =>
  address === undefined ? undefined : { originalFile: address, thumbnail: address }

/** What somebody is in the institution, or in the organisation that they work for. */
export const roleOf = (world: World, { id, role, organizationID }: Person): string =>
  (organizationID && members(world).get('organization', organizationID, id)?.role) || role

/** Who adds people to the registers and takes them out. */
export const keepsRegisters = (world: World, person: Person) =>
  !['USER', 'ANALYST'].includes(roleOf(world, person))

/** The signed-in user's own record. */
export function viewUser(world: World, person: Person): Record<string, unknown> {
  const { id, firstName, lastName, username, phone, organizationID, regNo, birthDate, gender } = person
  return {
    id,
    firstName,
    lastName,
    username,
    email: username,
    phone,
    role: roleOf(world, person),
    organizationID,
    regNo,
    birthDate,
    gender,
    tutorProfile: !!person.tutorProfile,
    profileLocked: !!person.profileLocked,
    profilePic: file(person.picture),
    coverPhoto: file(person.cover),
    coverPhotoType: 0,
    children: person.children?.flatMap((child) => {
      const found = people(world).get(child)
      return found ? [viewUser(world, found)] : []
    }),
  }
}

/** How somebody appears to others: beside a message, in a list. */
export function viewPerson(world: World, id: number) {
  const person = people(world).get(id)
  if (!person) return { id, firstName: 'Deleted', lastName: 'account' }
  return { id, firstName: person.firstName, lastName: person.lastName, profilePic: file(person.picture) }
}

/** The same with the ways to reach them, as the staff sees it. */
export function viewContact(world: World, id: number) {
  const person = people(world).get(id)
  return { ...viewPerson(world, id), email: person?.username, phone: person?.phone, regNo: person?.regNo }
}

/** The creator of something, whose picture bears another name. */
export function viewCreator(world: World, id: number) {
  const { profilePic, ...names } = viewPerson(world, id)
  return { ...names, profilePicture: profilePic }
}

export const nameOf = (world: World, id: number) => {
  const { firstName, lastName } = viewPerson(world, id)
  return `${firstName} ${lastName}`
}

export const viewOrganizer = ({ id, name, picture: face }: Organization) => ({
  id,
  name,
  profilePic: file(face && (face.includes('/') ? face : seedFile(face))),
})

export function organizerOf(world: World, id: number | undefined) {
  const organization = id === undefined ? undefined : organizations(world).get(id)
  return organization && viewOrganizer(organization)
}
