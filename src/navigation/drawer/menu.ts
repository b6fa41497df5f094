/*
 * Decides which entries the drawer menu offers a viewer. Small predicates over the user, the
 * enterprise and the tester flag are combined with all and not into one shown rule per entry.
 * menuOf filters the fixed list by these rules, so the order of the array is the order of the
 * menu. The rules are pure and keep no state, so the menu has to be worked out again whenever the
 * viewer changes.
 */
import type { IconName } from '@/ui/Icon'
import type { AppParams } from '@/ui/navigation/routes'
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { UserRecord } from '@/records/user'

/** What decides which entries the menu has. */
export interface Viewer {
  user: UserRecord
  enterprise: EnterpriseWebConfigRecord
  /** Tries out the store's purchases: sees nothing that is paid for otherwise. */
  isTester: boolean
}

/**
 * The route is checked against AppParams, but params returns a plain object, so the compiler does
 * not compare its fields with what the route expects. They have to be kept in step by hand.
 */
interface Entry {
  label: string
  icon: IconName
  route: keyof AppParams
  params?: (user: UserRecord) => object
  shown(viewer: Viewer): boolean
}

/** The platform's own institution. */
const isPlatform = ({ enterprise }: Viewer) => enterprise.enterpriseID === 'TAVRIN'
/**
 * Takes the accepted roles first and gives back a rule. A user without a role matches none of
 * them.
 */
const isA =
  (...roles: string[]) =>
  ({ user }: Viewer) =>
    !!user.role && roles.includes(user.role)
/**
 * True for a user attached to no organisation. Staff with an organizationID get 'My Organization'
 * in place of the entries for the whole institution, such as 'Departments' and 'Manage Team'.
 */
const isIndependent = ({ user }: Viewer) => !user.organizationID
/**
 * Looks the flag up by name, hence the cast. Missing features or a missing flag count as switched
 * off; a misspelt name does too, without a compile error.
 */
const has = (feature: string) => (viewer: Viewer) =>
  !!(viewer.enterprise.features as Record<string, unknown> | undefined)?.[feature]
const isTutorHome = ({ user }: Viewer) => !!user.tutorProfile
const hasUniversity = ({ enterprise }: Viewer) => !!enterprise.university
const always = () => true

/**
 * Every rule must hold; checking stops at the first that fails.
 */
const all =
  (...rules: ((viewer: Viewer) => boolean)[]) =>
  (viewer: Viewer) =>
    rules.every((rule) => rule(viewer))
const not = (rule: (viewer: Viewer) => boolean) => (viewer: Viewer) => !rule(viewer)

/** Paid through the platform, or by a student through the institution's own gateway. */
export const canShowPaymentOption = (viewer: Viewer): boolean => {
  // With a gateway of the institution's own, a USER with tutorProfile gets true and an ADMIN
  // false. On the platform the role is not looked at, so there the same ADMIN gets true.
  const { individualRazorpayGateway, individualStripeGateway } = viewer.enterprise
  const hasOwnGateway = !!(individualRazorpayGateway || individualStripeGateway)
  return (
    isTutorHome(viewer) &&
    !viewer.isTester &&
    (isPlatform(viewer) || (hasOwnGateway && !isA('ADMIN', 'OWNER', 'ANALYST')(viewer)))
  )
}

const fromDrawer = () => ({ navigationFrom: 'drawer' })
/**
 * The route parameter is spelt organizationId, the record's field organizationID.
 */
const ownOrganization = ({ organizationID }: UserRecord) => ({ organizationId: organizationID })

/**
 * 'My Organization' stands here twice, with different role rules. One asks for isPlatform and the
 * other for its opposite, so a viewer gets at most one of them; keep that split if either rule
 * changes, as the labels would otherwise repeat.
 */
const entries: readonly Entry[] = [
  { label: 'Profile', icon: 'person-outline', route: 'UserProfile', shown: isTutorHome },
  {
    label: 'My Institution',
    icon: 'business-outline',
    route: 'Institution',
    params: fromDrawer,
    shown: all(has('enableCollegeHierarchy'), isA('OWNER', 'ADMIN', 'PRINCIPAL'), isIndependent),
  },
  {
    label: 'Departments',
    icon: 'git-network-outline',
    route: 'Departments',
    params: fromDrawer,
    shown: all(has('enableCollegeHierarchy'), isA('OWNER', 'ADMIN', 'PRINCIPAL', 'ANALYST'), isIndependent),
  },
  {
    label: 'My Organization',
    icon: 'business-outline',
    route: 'OrganizationInfo',
    params: ownOrganization,
    shown: all(
      not(isPlatform),
      hasUniversity,
      isA('ADMIN', 'OWNER', 'PRINCIPAL', 'ANALYST'),
      not(isIndependent),
    ),
  },
  {
    label: 'Organizations',
    icon: 'business-outline',
    route: 'Organizations',
    shown: all(not(isPlatform), hasUniversity, isA('ADMIN', 'OWNER', 'ANALYST'), isIndependent),
  },
  {
    label: 'Add Your Organization',
    icon: 'add-circle-outline',
    route: 'CreateOrganization',
    shown: all(isPlatform, hasUniversity, isIndependent, isA('USER')),
  },
  {
    label: 'My Organization',
    icon: 'business-outline',
    route: 'OrganizationInfo',
    params: ownOrganization,
    shown: all(isPlatform, hasUniversity, not(isIndependent)),
  },
  { label: 'Calendar', icon: 'calendar-outline', route: 'Calendar', shown: isTutorHome },
  { label: 'Payments', icon: 'card-outline', route: 'Payments', shown: canShowPaymentOption },
  {
    label: 'Manage Students',
    icon: 'school-outline',
    route: 'ManageStudents',
    params: fromDrawer,
    shown: isA('ADMIN', 'OWNER', 'ANALYST', 'PRINCIPAL'),
  },
  {
    label: 'Tutor Register',
    icon: 'reader-outline',
    route: 'TutorRegister',
    params: fromDrawer,
    shown: isA('ADMIN', 'OWNER', 'ANALYST'),
  },
  {
    label: 'Payment Dues',
    icon: 'wallet-outline',
    route: 'PaymentDueDetails',
    // Unlike 'Payments', this does not ask for a gateway: a USER with tutorProfile who is no
    // tester sees it at any institution.
    shown: (viewer) => (isPlatform(viewer) || isA('USER')(viewer)) && !viewer.isTester && isTutorHome(viewer),
  },
  {
    label: 'Manage Team',
    icon: 'people-outline',
    route: 'ManageTeam',
    params: () => ({ id: undefined, isCourse: false, fromCourseDraft: false }),
    shown: all(isA('OWNER', 'ADMIN', 'PRINCIPAL'), isIndependent),
  },
  {
    label: 'Question Bank',
    icon: 'help-circle-outline',
    route: 'QuestionBank',
    // Gives both parameters at once, for instance { navigationFrom: 'drawer', organizationId: 7 }.
    // The id is undefined for a user without an organisation, since the entry's rule asks only for
    // the feature.
    params: (user) => ({ ...fromDrawer(), ...ownOrganization(user) }),
    shown: has('enableQuestionBank'),
  },
  {
    label: 'Complaints',
    icon: 'chatbox-ellipses-outline',
    route: 'Complaints',
    shown: has('enableComplaintsFeature'),
  },
  { label: 'Downloads', icon: 'download-outline', route: 'Downloads', shown: always },
  { label: 'Settings', icon: 'settings-outline', route: 'Settings', shown: always },
]

/**
 * 'Downloads' and 'Settings' have no condition and stand last, so the result is never empty and
 * ends with these two.
 */
export const menuOf = (viewer: Viewer) => entries.filter((entry) => entry.shown(viewer))
