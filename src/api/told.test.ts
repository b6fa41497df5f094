/*
 * Checks what requests tell the rest of the app: `told` collects, in order, what the toasts and
 * four observables publish. `answer` sets the reply for both roads, `fetch` and XMLHttpRequest,
 * before a request goes out. Each row of the table runs twice, first with a reply of 200 and then
 * with one of 400. The last test changes the user between request and reply.
 */
import { somethingWrong } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import type { Observable } from '@/core/hubs/hub'
import { setAuth, setEnterprise } from '@/core/user/session'
import { getToasts } from '@/core/common/toast'
import { deleteAssessmentAPi } from './assessments'
import { deleteClassroomMessagesApi, setAllUnseenMsgAsSeenApi } from './classroomChat'
import { addEmailApi } from './contactDetails'
import { addEducationApi, editEducationApi } from './educationAndWork'

/** Forms go out by a road of their own. */
class FormRequest {
  /**
   * Read as an instance is made, so `answer` has to come before the request.
   */
  static reply = { status: 200, text: '' }
  status = FormRequest.reply.status
  responseText = FormRequest.reply.text
  onload = () => undefined
  open = () => undefined
  setRequestHeader = () => undefined
  send = () => this.onload()
}
/**
 * Needed anew for each run: the mocked `fetch` gives the same Response every time, and its body
 * can be read only once.
 */
function answer(status: number, body: unknown) {
  const text = JSON.stringify(body)
  FormRequest.reply = { status, text }
  globalThis.XMLHttpRequest = FormRequest as never
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(text, { status }))
}
/**
 * A timeout comes after the promise callbacks already waiting, so what they publish is in `told`
 * by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve))

const told: unknown[] = []
const hear = <T>(name: string, get: () => Observable<T>) =>
  get().subscribe((value) => told.push([name, value]))
beforeAll(() => {
  hear('toast', () => getToasts())
  hear('seen', observables.getMessageSeenObservable)
  hear('assessment', observables.getAssessmentObservable)
  hear('email', pageObservable.getEmailObservable)
  hear('education', pageObservable.getEducationObservable)
})
beforeEach(() => {
  setEnterprise({ enterpriseID: 'e' })
  setAuth({ id: 1, token: 't' })
  // Comes last, so that nothing the new session may publish is counted.
  told.length = 0
})
afterEach(() => jest.restoreAllMocks())

const stored = { id: 5, messageID: 5 }
const education = {
  attachments: [] as [],
  course: '',
  joinDate: '',
  organization: 1,
  passOut: '',
  university: '',
}
/**
 * The app's own words: the 'No' of the 400 below isn't shown.
 */
const failed = ['toast', { message: somethingWrong, top: false, isFailure: true }]

// The columns are a name, the request, what is told on success and what on a failure. A deleted
// message publishes nothing when it succeeds; marking messages as seen fails without a toast.
test.each<[string, () => unknown, unknown[], unknown[]]>([
  ['a deleted message', () => deleteClassroomMessagesApi(7, 5), [], [failed]],
  ['an e-mail', () => addEmailApi({ mail: 'a@b.c' }), [['email', stored]], [failed]],
  [
    'a new school',
    () => addEducationApi(new FormData()),
    [['education', { ...stored, isAdded: true }]],
    [failed],
  ],
  [
    'a changed school',
    () => editEducationApi(education, 5),
    [['education', { ...stored, isAdded: false }]],
    [failed],
  ],
  [
    'a deleted assessment',
    () => deleteAssessmentAPi(7, 5),
    [
      ['toast', { message: 'Assessment deleted', top: false, isFailure: false }],
      ['assessment', { delete: true, questionaire: { id: 5, channelID: 7 } }],
    ],
    [failed],
  ],
  ['messages seen', () => setAllUnseenMsgAsSeenApi(7).catch(() => false), [['seen', 7]], []],
])(
  '%s is published once the server has it, and nothing on a failure',
  async (_what, run, onSuccess, onFailure) => {
    answer(200, stored)
    expect(await run()).not.toBe(false)
    await settled()
    // Splicing empties `told`, so the 400 below is judged by itself.
    expect(told.splice(0)).toEqual(onSuccess)

    answer(400, { message: 'No' })
    expect(await run()).not.toBe(true)
    await settled()
    expect(told).toEqual(onFailure)
  },
)

test('a reply that comes after another user has signed in tells nobody anything', async () => {
  answer(200, stored)
  const sent = addEmailApi({ mail: 'a@b.c' })
  // The reply is handled after this, under user 2. The request still gives true, as the server did
  // take it.
  setAuth({ id: 2, token: 'u' })
  expect(await sent).toBe(true)
  expect(told).toEqual([])
})
