/**
 * Describes one school in full and derives the settings of the other applications from it. Each
 * configuration is a spread of enterprise with a few fields put over it, so a change to the base
 * reaches all of them unless they replace that field. The spreads are shallow: nested objects such
 * as welcomePage are the same object in every configuration and must not be changed in place. The
 * platform's id stands apart because it serves both as the id of its own institution and as an
 * entry in the list of ids.
 */
export const platformID = 'TAVRIN'
/**
 * The roles listed for creating a course. The college puts an empty list in place of this object,
 * which leaves no role there.
 */
const permissions = { createCourse: ['OWNER', 'ADMIN'] }

/**
 * courseCategories holds the same five names as availableCourseCategories and 'Other' besides, so
 * a new category has to go into both.
 */
export const enterprise = {
  enterpriseID: 'GREENRIDGE',
  name: 'Greenridge Academy',
  domainName: 'greenridge.example',
  iosAppUrl: 'https://apps.example.org/greenridge',
  university: true,
  tavrinUserID: 1,
  availableCourseCategories: ['School', 'Competitive Exams', 'Languages', 'Arts & Music', 'Technology'],
  courseCategories: ['School', 'Competitive Exams', 'Languages', 'Arts & Music', 'Technology', 'Other'],
  permissions,
  stripePaymentMethods: ['card', 'us_bank_account'],
  features: {
    paymentOptions: [
      { type: 1, paymentLink: 'greenridge@upi' },
      { type: 3, paymentLink: '+91 80 5550 1000' },
    ],
    enableComplaintsFeature: true,
    enableCollegeHierarchy: false,
    disableLiveClassroom: false,
    disableProfileNavigation: false,
    disableCourseEnquiryBeforeLogin: false,
    enableExternalPaymentOptions: true,
    enableStudentsLiveclassFeedback: true,
    enableOfflineDownload: true,
    enableQuestionBank: true,
    enableAddingAttendanceOfPreviousDays: true,
  },
  individualRazorpayGateway: false,
  individualStripeGateway: false,
  welcomePage: {
    banner: { backgroundColor: '#20796f' },
    whyUsSection: {
      title: 'Why Greenridge',
      description:
        'Small classes, teachers who know every student by name, and lessons that go on at home: live, recorded and on paper.',
    },
    footer: {
      address: {
        streetAddress: '14 Lake View Road',
        town: 'Bengaluru',
        state: 'Karnataka',
        country: 'India',
        postCode: '560001',
      },
      phones: [{ contact: '+91 5550001000' }],
      emails: [{ contact: 'office@greenridge.example' }],
    },
  },
  myInstitution: {
    vision: ['A place where curiosity is worth more than marks.', 'Every child leaves able to learn alone.'],
    mission: [
      'Teach in groups small enough that nobody hides.',
      'Keep parents as close to the classroom as they want to be.',
      'Use technology where it saves time for people.',
    ],
  },
}

/** What the institution is called in addresses. */
export const enterpriseIDs = [enterprise.enterpriseID, platformID]

/** What each installed application gets; any other is no client. */
export const configurations: Record<string, unknown> = {
  'org.example.client': enterprise,
  'org.example.college': {
    ...enterprise,
    name: 'Greenridge College',
    permissions: { createCourse: [] },
    features: { ...enterprise.features, enableCollegeHierarchy: true },
  },
  // The platform's own institution, which pays its teachers out.
  'org.example.platform': { ...enterprise, enterpriseID: platformID },
}
