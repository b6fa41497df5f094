import { CommonActions, StackActions } from '@react-navigation/native'
import { getChatUserInfoApi } from '@/api/personalChat'
import { observables } from '@/core/hubs/observables'
import { setAuth, setUser } from '@/core/user/session'
import { getToasts } from '@/core/common/toast'
import type { PushData } from '@/records/push'
import { navigationRef } from '@/ui/navigation/moves'
import { isGuarded } from '@/ui/navigation/useLeaveGuard'
import { managePushNotificationData } from './follow'

jest.mock('@/api/personalChat', () => ({ getChatUserInfoApi: jest.fn() }))
jest.mock('@/ui/navigation/useLeaveGuard', () => ({ isGuarded: jest.fn(() => false) }))

const toasts: string[] = []
getToasts().subscribe(({ message }) => toasts.push(message))
const dispatch = jest.spyOn(navigationRef, 'dispatch').mockReturnValue()
const pages = (...names: string[]) =>
  jest
    .spyOn(navigationRef, 'getRootState')
    .mockReturnValue({ routes: names.map((name) => ({ name, key: name })) } as never)

beforeEach(() => {
  jest.clearAllMocks()
  toasts.length = 0
  setAuth({ id: 7 })
  setUser({ id: 7, tutorProfile: true })
})

const chat: PushData = { type: 'user_chat_message', user_id: '9' }
test.each<PushData>([chat, { type: 'notice_board' }])(
  'nothing leads out of an assessment, also from under a photo: %j',
  (data) => {
    pages('Drawer', 'ParticipateAssessment', 'PhotoViewer')
    managePushNotificationData(data)
    expect([toasts, dispatch.mock.calls]).toEqual([['Please submit your assessment'], []])
  },
)

test('nor does a chat that is found after the assessment has begun', async () => {
  pages('Drawer')
  jest.mocked(getChatUserInfoApi).mockResolvedValue({ id: 3 } as never)
  managePushNotificationData(chat)
  pages('Drawer', 'ParticipateAssessment')
  await new Promise(process.nextTick)
  expect([toasts, dispatch.mock.calls]).toEqual([['Please submit your assessment'], []])
})

test('unsaved work stays open under the page of a notification, with its sheets; others go', () => {
  const closed = jest.fn()
  observables.getForceCloseModalObservable().subscribe(closed)
  pages('Drawer', 'CreateAssessment')
  managePushNotificationData({ type: 'notice_board' })
  expect(closed).toHaveBeenCalledTimes(1)
  jest.mocked(isGuarded).mockImplementation((key) => key === 'CreateAssessment')
  managePushNotificationData({ type: 'notice_board' })
  expect(closed).toHaveBeenCalledTimes(1)
  const go = (name: string) => CommonActions.navigate(name, undefined, { pop: true, merge: true })
  expect(dispatch.mock.calls.flat()).toEqual([
    go('Drawer'),
    go('NoticeBoard'),
    StackActions.push('NoticeBoard'),
  ])
})

test('so does a message that is written in a tab', () => {
  const tab = { name: 'ClassroomMessages', key: 'tab' }
  const page = { name: 'Classroom', key: 'page', state: { routes: [tab] } }
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue({ routes: [page] } as never)
  jest.mocked(isGuarded).mockImplementation((key) => key === 'tab')
  managePushNotificationData({ type: 'notice_board' })
  expect(dispatch.mock.calls.flat()).toEqual([StackActions.push('NoticeBoard')])
})
