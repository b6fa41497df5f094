import { setAuth, setEnterprise, setUser } from '@/core/user/session'
import * as toast from '@/core/common/toast'
import * as moves from '@/ui/navigation/moves'
import { followWaitingLinks, handleOpenURL } from './links'

const opened = jest.spyOn(moves, 'push').mockImplementation(() => undefined)
const said = jest.spyOn(toast, 'showToast').mockImplementation(() => undefined)
const isReady = jest.spyOn(moves.navigationRef, 'isReady')
jest.spyOn(moves.navigationRef, 'getRootState').mockReturnValue(undefined as never)
const calls = () => opened.mock.calls.map(([, ...rest]) => rest as unknown[])

beforeEach(() => {
  opened.mockClear()
  said.mockClear()
  isReady.mockReturnValue(true)
  setEnterprise({})
  setAuth({ id: 7, token: 't' })
  setUser({ id: 7, tutorProfile: true })
})

const host = 'https://academy24.example.org'

test.each([
  ['/#/courses/algebra-1', ['Course', { courseUName: 'algebra-1' }]],
  ['/#/batches/algebra-1', ['Course', { courseUName: 'algebra-1' }]],
  ['/#/course/12?utm_id=7', ['Course', { course: '12' }]],
  ['/#/classroom/31', ['Classroom', { classroom: '31' }]],
  ['/#/user/7', ['UserProfile']],
  ['/#/user/8', ['UserProfilePublicView', { user: '8' }]],
  ['/#/my-profile', ['UserProfile']],
  ['/#/forgotpwd', ['Security', { type: 'password' }]],
  ['/#/course/12/classroom', ['Course', { course: '12' }]],
  ['/#/classroom', undefined],
  ['/#/somewhere', undefined],
])('%s opens its page for a signed-in user', (path, page) => {
  handleOpenURL({ url: host + path })
  expect(calls()).toEqual(page ? [page] : [])
})

test.each([
  ['/#/courses/algebra-1', {}, ['CourseInfo', { courseUName: 'algebra-1' }], false],
  ['/#/course/12', { disableCourseEnquiryBeforeLogin: true }, undefined, true],
  ['/#/course/12', { enableCollegeHierarchy: true }, undefined, true],
  ['/#/classroom/31', {}, undefined, true],
  ['/#/forgotpwd', {}, ['ForgotPassword'], false],
])('%s for a visitor with %j', (path, features, page, refused) => {
  setAuth({})
  setEnterprise({ features })
  handleOpenURL({ url: host + path })
  expect(calls()).toEqual(page ? [page] : [])
  expect(said).toHaveBeenCalledTimes(refused ? 1 : 0)
})

test('links that arrive before the navigator wait, the newest of each kind', () => {
  setAuth({})
  isReady.mockReturnValue(false)
  handleOpenURL({ url: `${host}/#/course/5` })
  handleOpenURL({ url: `${host}/#/classroom/1` })
  handleOpenURL({ url: `${host}/#/classroom/2` })
  followWaitingLinks()
  expect(calls()).toEqual([])
  setAuth({ id: 7, token: 't' })
  isReady.mockReturnValue(true)
  followWaitingLinks()
  followWaitingLinks()
  expect(calls()).toEqual([
    ['Classroom', { classroom: '2' }],
    ['Course', { course: '5' }],
  ])
})
