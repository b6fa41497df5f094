/*
 * Shapes an organisation for one viewer, stops those who may not manage it, and broadcasts its
 * changes. The broadcast hands over a function of the viewer instead of a finished message,
 * because the role in the view differs from person to person.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import type { World } from '../kernel/world'
import { enterprise } from '../seed/enterprise'
import { organizations, type Organization } from '../seed/organizations'
import { people, type Person } from '../seed/people'
import { viewOrganizer } from './people'

const managers = ['OWNER', 'ADMIN', 'PRINCIPAL']

/** An organisation as one person sees it. */
export function viewOrganization(world: World, organization: Organization, viewer?: Person) {
  // The bank details are taken out here so that they don't go along with the other fields. The
  // picture comes back as profilePic through viewOrganizer.
  const { picture: _, bank: __, ...fields } = organization
  return {
    ...fields,
    ...viewOrganizer(organization),
    courseCategories: enterprise.courseCategories,
    role: members(world).get('organization', organization.id, viewer?.id)?.role ?? viewer?.role ?? 'USER',
  }
}

/** Lets pass who runs the institution or this organisation. */
export function needManager({ world, user }: Call, id: number): Organization {
  const organization = organizations(world).need(id, 'Organization not found')
  // Without a membership the role is empty text, which matches none of the managers.
  const role = members(world).get('organization', id, user.id)?.role ?? ''
  const isManager = managers.includes(user.role) || managers.includes(role)
  return isManager ? organization : refuse(403, 'Access denied')
}

/** Tells its people and those who run the institution. */
export function tellOrganization(world: World, organization: Organization, gone = false) {
  const team = members(world)
    .in('organization', organization.id)
    .map(({ user }) => user)
  // Wider than the managers: an ANALYST is told as well, though that role does not pass
  // needManager.
  const staff = people(world).where(({ role }) => role !== 'USER')
  tell(world, [...team, ...staff.map(({ id }) => id)], 'organization', (viewer) => ({
    organization: viewOrganization(world, organization, viewer),
    delete: gone,
  }))
}
