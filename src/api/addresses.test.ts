/*
 * Checks the exact address that each API call asks for, by replacing fetch with a stub that
 * records addresses and answers with a prepared reply. A table pairs a visitor or a signed-in user
 * with a call and the one address it must produce, so the session is filled in first and the call
 * made afterwards. Two further groups cover calls that must be refused before a request goes out,
 * and replies whose shape must be refused after it came back. The recorded addresses, the reply
 * and the session are shared by the tests, so they are set again before each one.
 */
import { environmentsProd } from '@/core/services/env'
import { somethingWrong } from '@/core/services/failure'
import { maker, type Making } from '@/core/services/maker'
import { setAuth, setCurrency, setEnterprise, setUser } from '@/core/user/session'
import type { UserRecord } from '@/records/user'
import { getAdminPanelPaymentsHistoryApi } from './adminPayments'
import { getMonthlyCourseAttendaceForAdminApi } from './attendance'
import { loadSubscribersApi } from './classroomMembers'
import { getFoldersInClassroomApi } from './classroomResources'
import { getAllResourcesOfClassroomApi, getClassroomsApi } from './classrooms'
import { getCourseFaqApi } from './coursePage'
import {
  createCourseApi,
  getCourseById,
  getCoursesApi,
  getCoursesCreatedByUserApi,
  getOrganizationCoursesApi,
  searchCourseApi,
} from './courses'
import { loadCourseSubscribersApi } from './courseStudents'
import { loadDepartmentsApi } from './departments'
import { addDirectFeeCollectionCourseApi, getCoursePaymentsApi } from './feeCollection'
import { addLearningPathModuleFeeApi, deleteLearningPathItemApi } from './learningPaths'
import { deleteUserAccountApi } from './loginChange'
import { getAnnouncementsApi } from './notices'
import { getOrganizationByIdApi } from './organizations'
import { getBankDetailsApi } from './payments'
import { getTutorsRegisterApi, searchTutorByRegisterNumberApi } from './registers'

/**
 * Addresses passed to fetch, in order. The stub and the tests hold the same array, so it is
 * emptied by its length and not replaced.
 */
const sent: string[] = []
/**
 * Read when the body is asked for, so a test can set it after the stub is in place.
 */
let reply: unknown

// The enterprise "E" is what shows up in the expected paths, and the empty currency is why course
// addresses carry a bare "currency=". A test that changes either one relies on this to put it
// back.
beforeEach(() => {
  sent.length = 0
  reply = null
  // Records the address alone; method, headers and body go unchecked here.
  global.fetch = jest.fn((address: string) => {
    sent.push(address)
    // The body is handed over as JSON text. With the default reply it is the text "null", so a row
    // in the table passes only if its call resolves on that.
    return Promise.resolve({ ok: true, status: 200, text: () => Promise.resolve(JSON.stringify(reply)) })
  }) as never
  setEnterprise({ enterpriseID: 'E' })
  setCurrency('')
})

type Who = 'visitor' | UserRecord
const member: UserRecord = { id: 1, role: 'USER' }
/**
 * Same user with an organization, for calls that add the user's own organizationID to the query.
 */
const ofOrganization: UserRecord = { ...member, organizationID: 7 }
/**
 * Passed beside the address, so its dates do not turn up in the expected query.
 */
const period = { from: '2024-01-01', to: '2024-01-31', gstPaid: null }

/**
 * Course creation gives back a Making and not a promise, so it has to be run by a maker. The
 * lookups given here find nothing that was made earlier.
 */
const made = (wanted: Making<unknown>) => maker()(wanted, { list: async () => [], find: () => undefined })

/**
 * Who asks, the call, and the address without its host and service. The rows pin the edge cases of
 * optional values: a filter of -1 is left out while 0 gives "Filter=0", an organization of 0 or an
 * empty text adds no parameter, and a month counts only together with a year. Typed text must
 * arrive encoded, as "a/b c" does in "a%2Fb%20c".
 */
const cases: [Who, () => Promise<unknown>, string][] = [
  // Visitors
  [member, () => getCourseById(5), '/v1/course/5?currency=&device=ios_app'],
  ['visitor', () => getCourseById(5), '/public/v1/course/5?currency=&device=ios_app'],
  ['visitor', () => getOrganizationByIdApi(7), '/public/v1/enterprise/organization/7'],
  [member, () => getCourseFaqApi(5), '/public/v1/course/5/faq'],
  [
    'visitor',
    () => getOrganizationCoursesApi(undefined, 7, 0, 10, 'Arts & Music'),
    '/public/v2/organization/7/course/suggest/0/10?currency=&category=Arts%20%26%20Music&device=ios_app',
  ],
  [
    member,
    () => getOrganizationCoursesApi('ANALYST', 7, 0, 10, ''),
    '/v2/organization/7/course/0/10?currency=&category=&device=ios_app',
  ],

  // The user's organisation
  [member, () => getCoursesApi(0, 10), '/v2/enterprise/E/course/0/10?currency=&device=ios_app'],
  [
    ofOrganization,
    () => getCoursesApi(0, 10),
    '/v2/enterprise/E/course/0/10?currency=&device=ios_app&organizationID=7',
  ],
  [
    ofOrganization,
    () => getCoursesCreatedByUserApi(),
    '/v1/enterprise/E/course/all?organizationID=7&recordedCourses=true',
  ],
  [{ ...member, organizationID: 0 }, () => getClassroomsApi(0, 10), '/v1/enterprise/E/classroom/0/10'],
  [
    ofOrganization,
    () => searchTutorByRegisterNumberApi('T1'),
    '/v1/enterprise/E/tutor/search/T1?organizationID=7',
  ],
  [ofOrganization, () => getBankDetailsApi(), '/v1/enterprise/E/payments/bank-details?organizationID=7'],
  [ofOrganization, () => getAnnouncementsApi(0, 10), '/v1/enterprise/E/notice/0/10'],
  [
    { ...ofOrganization, role: 'ADMIN' },
    () => getAnnouncementsApi(0, 10),
    '/v1/enterprise/E/notice/admin/0/10?organizationID=7',
  ],

  // An organisation and other choices that the caller makes
  [ofOrganization, () => made(createCourseApi({}, '')), '/v1/enterprise/E/course'],
  [member, () => made(createCourseApi({}, 7)), '/v1/enterprise/E/course?organizationID=7'],
  [
    member,
    () => getTutorsRegisterApi(0, 10, '2024-01-01', '2024-01-31', 7),
    '/v1/enterprise/E/tutor/register/0/10?organizationID=7&startDate=2024-01-01&endDate=2024-01-31',
  ],
  [member, () => getTutorsRegisterApi(0, 10, '2024-01-01', ''), '/v1/enterprise/E/tutor/register/0/10'],
  [
    member,
    () => getAdminPanelPaymentsHistoryApi(0, 10, undefined, undefined, 3, period),
    '/v3/enterprise/E/payments/history/0/10?studentID=3',
  ],
  [member, () => loadCourseSubscribersApi(5, 0, 10, -1), '/v1/course/5/followers/0/10'],
  [member, () => loadCourseSubscribersApi(5, 0, 10, 0), '/v1/course/5/followers/0/10?Filter=0'],
  [member, () => getCoursePaymentsApi(5, 0, 10, 3), '/v2/course/5/payments/0/10'],
  [member, () => getCoursePaymentsApi(5, 0, 10, 3, 2024), '/v2/course/5/payments/0/10?Month=3&Year=2024'],
  [
    member,
    () => getMonthlyCourseAttendaceForAdminApi(5, 3, 2024, '0'),
    '/v1/course/5/attendance/month?month=3&year=2024',
  ],
  [
    member,
    () => getMonthlyCourseAttendaceForAdminApi(5, 3, 2024, 1),
    '/v1/course/5/attendance/month?month=3&year=2024&type=1',
  ],
  [
    member,
    () => getFoldersInClassroomApi(3, 4, 5),
    '/v1/classroom/3/resources/folder?selectedFolderID=5&folderID=4',
  ],
  [member, () => addDirectFeeCollectionCourseApi(5, {}, 0), '/v1/course/5/fee/collect'],
  [member, () => addDirectFeeCollectionCourseApi(5, {}, 1), '/v2/course/5/fee/collect'],
  [member, () => deleteLearningPathItemApi(5, 6, 8), '/v2/course/5/lp/6/content?contentID=8'],
  [member, () => deleteLearningPathItemApi(5, 6, 8, true), '/v1/course/5/published/lp/6/content?contentID=8'],
  [member, () => addLearningPathModuleFeeApi(5, { id: 6, lPids: [] }), '/v1/course/5/fee'],

  // What people type
  [
    member,
    () => searchCourseApi('a/b c', 0, 10),
    '/v2/enterprise/E/course/a%2Fb%20c/0/10?currency=&device=ios_app',
  ],
  [member, () => deleteUserAccountApi('a/b?#'), '/v1/users/account/a%2Fb%3F%23'],
]

test.each(cases)('%j: %s → %s', async (who, call, address) => {
  // A visitor is an empty session, not a missing one. It must be set before the call, since the
  // same call can lead to a "/public" address or not depending on it.
  setAuth(who === 'visitor' ? {} : { id: who.id, token: 'Bearer own' })
  setUser(who === 'visitor' ? {} : who)
  await call()
  // Puts a pattern in place of the service's name, so the start of any "...-service" address is
  // cut off. A row therefore does not tell which service was asked.
  const base = new RegExp(`^${environmentsProd.userServiceUrl.replace('user-service', '[a-z-]+-service')}`)
  // Comparing the whole list also proves that exactly one request was sent.
  expect(sent.map((each) => each.replace(base, ''))).toEqual([address])
})

// Without a status nothing tries it again.
test.each<[string, () => void, () => Promise<unknown>]>([
  ['with a text that leads elsewhere', () => undefined, () => deleteUserAccountApi('..')],
  ['while nobody is signed in', () => setAuth({}), () => loadSubscribersApi(3, 0, 10)],
  ['before the institution is known', () => setEnterprise({}), () => loadDepartmentsApi()],
])('nothing is sent %s', async (_when, prepare, call) => {
  // Signs in first, because the row's own preparation may undo just that.
  setAuth({ id: 1, token: 'Bearer own' })
  prepare()
  await expect(call()).rejects.toEqual({ message: somethingWrong })
  // The refusal has to come before fetch, not from a failed answer.
  expect(sent).toEqual([])
})

// Entries may be bare ids or records with an id, and both end up as ids: 4 and { id: 9 } give [4,
// 9].
test('only a list tells which resources a classroom still has', async () => {
  reply = [4, { id: 9, title: 'Notes' }]
  await expect(getAllResourcesOfClassroomApi(3)).resolves.toEqual([4, 9])
  // The loop assigns the shared reply itself, so the stub answers with each value in turn: first
  // an object that is no list, then a list whose entry has no id. Both must fail and not pass for
  // an empty classroom.
  for (reply of [{ body: [] }, [{ title: 'Notes' }]])
    await expect(getAllResourcesOfClassroomApi(3)).rejects.toEqual({ message: somethingWrong })
})
