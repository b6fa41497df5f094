import { environmentsProd } from '@/core/env'
import { somethingWrong } from '@/core/failure'
import { setAuth, setEnterprise, setUser } from '@/core/session'
import { getMonthlyCourseAttendaceForAdminApi } from './attendance'
import { loadSubscribersApi } from './classroomMembers'
import { getFoldersInClassroomApi } from './classroomResources'
import { loadDepartmentsApi } from './departments'
import { getBankDetailsApi } from './payments'

const fetched = jest.fn(async (_address: string) => new Response('{}'))
beforeAll(() => void (globalThis.fetch = fetched as unknown as typeof fetch))
beforeEach(() => {
  fetched.mockClear()
  setAuth({ id: 1, token: 't' })
  setUser({ id: 1 })
  setEnterprise({ enterpriseID: 'e' })
})

test.each<[string, () => unknown, string]>([
  [
    'with the organisation of the user',
    () => {
      setUser({ id: 1, organizationID: 7 })
      return getBankDetailsApi()
    },
    '/v1/enterprise/e/payments/bank-details?organizationID=7',
  ],
  [
    'of a report by days',
    () => getMonthlyCourseAttendaceForAdminApi(3, 3, 2024, 0),
    '/v1/course/3/attendance/month?month=3&year=2024',
  ],
  [
    'of a report by sessions',
    () => getMonthlyCourseAttendaceForAdminApi(3, 3, 2024, 1),
    '/v1/course/3/attendance/month?month=3&year=2024&type=1',
  ],
  [
    'of the folders around two others',
    () => getFoldersInClassroomApi(3, 4, 5),
    '/v1/classroom/3/resources/folder?selectedFolderID=5&folderID=4',
  ],
])('the address %s', async (_of, run, path) => {
  await run()
  expect(fetched.mock.calls).toEqual([[environmentsProd.classroomServiceUrl + path, expect.anything()]])
})

test.each<[string, () => Promise<unknown>]>([
  [
    'while nobody is signed in',
    () => {
      setAuth({})
      return loadSubscribersApi(3, 0, 10)
    },
  ],
  [
    'before the institution is known',
    () => {
      setEnterprise({})
      return loadDepartmentsApi()
    },
  ],
])('sends nothing %s, and is not tried again', async (_when, run) => {
  await expect(run()).rejects.toEqual({ message: somethingWrong })
  expect(fetched).not.toHaveBeenCalled()
})
