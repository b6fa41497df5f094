/*
 * Works out what the viewer may do with one organisation and turns that into menu entries.
 * rightsIn asks the viewer's rights by the organisation's id, but also reads the role on the
 * organisation's record: a role other than UserRole.USER is enough for the entries of daily work,
 * and deleting is judged by that role alone. An entry without its right becomes false and keeps
 * its place in the array, so whoever draws the menu has to skip those. The entries navigate by
 * themselves, except deletion, which is left to the caller's `remove`.
 */
import { UserRole } from '@/core/common/enums'
import { user, useSession } from '@/core/user/session'
import type { OrganizationRecord } from '@/records/enterprise'
import type { MenuEntry } from '@/ui/Menu'
import type { UserRecord } from '@/records/user'
import { mayInInstitution, mayInOrganization } from '@/core/user/rights'
import { useMoves } from '@/ui/navigation/useMoves'

/** What somebody may do with an organisation: by their role in the institution, and by the one in it. */
export const rightsIn = (viewer: UserRecord, { id, role }: OrganizationRecord) => ({
  edits: mayInOrganization(viewer, 'run', id),
  changesTeam: mayInOrganization(viewer, 'changeTeam', id),
  seesTeam: mayInOrganization(viewer, 'seeTeam', id),
  readsPayments: mayInOrganization(viewer, 'readPayments', id),
  worksHere: mayInOrganization(viewer, 'work', id) || (!!role && role !== UserRole.USER),
  deletes: mayInInstitution({ role }, 'run'),
})

/** The menu of an organisation's page. */
export function useOrganizationEntries(
  organization: OrganizationRecord,
  remove: () => void,
): (MenuEntry | false)[] {
  const moves = useMoves()
  const rights = rightsIn(
    useSession(() => user),
    organization,
  )
  // The record must already carry an id: the assertion checks nothing at run time, and the screens
  // opened below are all told their organisation by it.
  const organizationId = organization.id!
  // Shared by the three entries for daily work, whose screens are told where they were opened from
  // as well as the organisation.
  const from = { navigationFrom: 'organization', organizationId }
  return [
    rights.edits && {
      text: 'Edit Details',
      icon: 'create-outline',
      onPress: () => moves.goTo('CreateOrganization', { organizationId }),
    },
    rights.edits && {
      text: 'Payments',
      icon: 'card-outline',
      onPress: () => moves.goTo('OrganizationPayments', { organizationId }),
    },
    rights.readsPayments && {
      text: 'Student Payments',
      icon: 'wallet-outline',
      onPress: () => moves.goTo('StudentPayments', { organizationId }),
    },
    rights.worksHere && {
      text: 'Manage Students',
      icon: 'school-outline',
      onPress: () => moves.goTo('ManageStudents', from),
    },
    rights.worksHere && {
      text: 'Tutor Register',
      icon: 'reader-outline',
      onPress: () => moves.goTo('TutorRegister', from),
    },
    rights.worksHere && {
      text: 'Live Class Attendance',
      icon: 'videocam-outline',
      onPress: () => moves.goTo('LiveClassReport', from),
    },
    rights.deletes && { text: 'Delete Organization', icon: 'trash-outline', danger: true, onPress: remove },
  ]
}
