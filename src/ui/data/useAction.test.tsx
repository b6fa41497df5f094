/*
 * Checks when useAction sends, which callbacks it calls and in what order the cover, the toasts
 * and these callbacks are heard. A test presses through the action helper, run leaves an
 * unanswered promise in answers, and settle ends it when the test chooses. Whatever follows lands
 * in the one log heard, so a single comparison proves the order as well as what is missing. Log,
 * clock and user are set anew before each test. Where the reply's timing needs no control,
 * useAction is rendered directly with a function that answers at once.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { act, renderHook, type RenderHookOptions } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { observables } from '@/core/hubs/observables'
import { setAuth } from '@/core/user/session'
import { getToasts, showFailure } from '@/core/common/toast'
import { addGuard } from '@/ui/navigation/useLeaveGuard'
import { useToast } from '@/ui/toasts'
import { noteTouch } from '@/ui/touches'
import { unsent } from '@/core/services/failure'
import { useAction, type ActionOptions } from './useAction'

const heard: unknown[] = []
observables.getLoaderObservable().subscribe((on) => heard.push(on ? 'covered' : 'free'))
getToasts().subscribe(({ message }) => heard.push(message))
beforeEach(() => {
  jest.useFakeTimers()
  // Emptied in place: the subscriptions above are made once and go on pushing into this same
  // array.
  heard.length = 0
  setAuth({ id: 1 })
})

/** An action whose replies come when the test says so. */
function action(
  options: ActionOptions<[string], unknown> = {},
  wrapper?: RenderHookOptions<object>['wrapper'],
) {
  // One entry for each call of run, in order: answers[0] exists only once a press has really been
  // sent.
  const answers: { resolve(value: unknown): void; reject(error: unknown): void }[] = []
  const run = jest.fn<Promise<unknown>, [string]>(
    () => new Promise((resolve, reject) => answers.push({ resolve, reject })),
  )
  // Logs the callback's name before its arguments: ['saved', 'ok', 'a'] is the reply, then what
  // start was given.
  const tell =
    (what: string) =>
    (...args: unknown[]) =>
      void heard.push([what, ...args])
  const rendered = renderHook(
    () =>
      useAction(run, {
        cover: true,
        saved: tell('saved'),
        done: tell('done'),
        undo: tell('undo'),
        ...options,
      }),
    { wrapper },
  )
  // The async act also waits for what follows the promise, so the log can be read right after it.
  const settle = (end: () => void) => act(async () => end())
  return { ...rendered, run, answers, settle, press: () => act(() => rendered.result.current.start('a')) }
}

const wrong = 'Something went wrong, Try again later'

test('two quick presses send once', async () => {
  const { result, run, answers, settle } = action()
  // Both presses fall into one act, before a new render could show busy. The second is dropped,
  // not kept for later.
  act(() => {
    result.current.start('a')
    result.current.start('b')
  })
  expect([run.mock.calls, result.current.busy]).toEqual([[['a']], true])
  await settle(() => answers[0]!.resolve('ok'))
  expect(result.current.busy).toBe(false)
  expect(heard).toEqual(['covered', 'free', ['saved', 'ok', 'a'], ['done', 'ok', 'a']])
})

// Name, options, reply, and what is heard after 'covered' and 'free'. In the last case failed
// would show e.message, yet the general text is expected: the words of a TypeError don't reach the
// user.
test.each<
  [
    string,
    ActionOptions<[string], unknown>,
    (answer: { resolve(v: unknown): void; reject(e: unknown): void }) => void,
    unknown[],
  ]
>([
  [
    'a failure',
    {},
    (a) => a.reject({ status: 400, message: 'Full' }),
    [wrong, ['undo', { status: 400, message: 'Full' }, 'a']],
  ],
  [
    'a failure in the words of the server',
    { failed: (e) => e.message },
    (a) => a.reject({ message: 'Full' }),
    ['Full', ['undo', { message: 'Full' }, 'a']],
  ],
  ['a silent failure', { failed: null }, (a) => a.reject({}), [['undo', {}, 'a']]],
  [
    'a refusal with status 200',
    { good: () => false },
    (a) => a.resolve({ message: 'No' }),
    [wrong, ['undo', { message: 'No' }, 'a']],
  ],
  [
    'a fault of the app',
    { failed: (e) => e.message ?? wrong },
    (a) => a.reject(new TypeError('x')),
    [wrong, ['undo', {}, 'a']],
  ],
])('%s frees the cover and puts back what was typed', async (_, options, answer, expected) => {
  const { answers, settle, press, result } = action(options)
  press()
  await settle(() => answer(answers[0]!))
  expect([heard, result.current.busy]).toEqual([['covered', 'free', ...expected], false])
})

test('a page that has gone still saves; a session that has ended does not', async () => {
  const gone = action()
  gone.press()
  // Unmounted before the reply: saved is still called, done isn't.
  gone.unmount()
  await gone.settle(() => gone.answers[0]!.resolve('ok'))
  const former = action()
  former.press()
  // The user changes between press and reply: the cover is freed, but no callback is heard.
  setAuth({ id: 2 })
  await former.settle(() => former.answers[0]!.resolve('ok'))
  expect(heard).toEqual(['covered', 'free', ['saved', 'ok', 'a'], 'covered', 'free'])
})

test('an answer that comes after the cover has gone still ends what it was for', async () => {
  jest.useFakeTimers()
  const { press, settle, answers } = action()
  press()
  // By now the cover has gone by itself; emptying the log after it leaves only what the late reply
  // causes.
  await settle(() => jest.advanceTimersByTime(15_000))
  heard.length = 0
  await settle(() => answers[0]!.resolve('ok'))
  expect(heard).toEqual([
    ['saved', 'ok', 'a'],
    ['done', 'ok', 'a'],
  ])
  jest.useRealTimers()
})

test('pages with the same key send once, and the last of two actions frees the cover', async () => {
  const [first, same, other] = [action({ key: 'pay' }), action({ key: 'pay' }), action()]
  first.press()
  same.press()
  other.press()
  expect(same.run).not.toHaveBeenCalled()
  jest.useFakeTimers()
  heard.length = 0
  await first.settle(() => first.answers[0]!.reject({}))
  // The other action still runs, so the first thing heard is 'covered' and not 'free'.
  expect(heard[0]).toBe('covered')
  await other.settle(() => other.answers[0]!.reject({}))
  expect(heard).toContain('free')
  // The key is free again once its first holder has failed. One call in all shows that the earlier
  // press wasn't sent later.
  same.press()
  expect(same.run).toHaveBeenCalledTimes(1)
})

test('nothing opens over a page that the user has gone to', async () => {
  let isInFront = true
  const page = { isFocused: () => isInFront } as never
  const opens = jest.fn()
  const { result } = renderHook(() => useAction(async () => 'found', { opens }), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <NavigationContext value={page}>{children}</NavigationContext>
    ),
  })
  await act(async () => result.current.start())
  expect(opens).toHaveBeenCalledTimes(1)
  await act(async () => {
    result.current.start()
    // The page loses focus after the press but before the answer, so focus has to be looked at
    // when the answer arrives.
    isInFront = false
  })
  expect(opens).toHaveBeenCalledTimes(1)
})

test('a success takes back what was refused before it began, not what it has said itself', async () => {
  const toast = renderHook(() => useToast())
  // Called without words it shows nothing and still succeeds, which is what the last step needs.
  const picking = renderHook(() => useAction(async (said?: string) => said && showFailure(said)))
  act(() => showFailure('Network request failed'))
  await act(async () => picking.result.current.start('File not supported'))
  expect(toast.result.current?.message).toBe('File not supported')
  await act(async () => picking.result.current.start())
  expect(toast.result.current).toBeUndefined()
})

test('a late answer leaves a form open in which somebody has written on', async () => {
  const page = { key: 'form' } as never
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationRouteContext value={page}>{children}</NavigationRouteContext>
  )
  const { press, settle, answers } = action({}, wrapper)
  const release = addGuard('typed', { key: 'form', isOwn: false, isWork: true })
  press()
  await settle(() => jest.advanceTimersByTime(15_000))
  // The touch comes after the cover has gone and before the reply; with the guard on the same key
  // 'form', done gives way to a toast.
  noteTouch()
  heard.length = 0
  await settle(() => answers[0]!.resolve('ok'))
  expect(heard).toEqual([['saved', 'ok', 'a'], 'What you sent before has been saved'])
  release()
})

test('nothing is sent, nor said, when what it depends on is another, or its user has gone meanwhile', async () => {
  const other = action({ after: () => Promise.reject(unsent) })
  await act(async () => other.result.current.start('a'))
  let arrive!: (value: unknown) => void
  const late = action({ after: () => new Promise((resolve) => (arrive = resolve)) })
  late.press()
  setAuth({ id: 2 })
  await late.settle(() => arrive('prices'))
  // Not even 'covered' is heard, though the helper asks for a cover: none is raised while after is
  // pending.
  expect([other.run.mock.calls, late.run.mock.calls, heard]).toEqual([[], [], []])
  expect([other.result.current.busy, late.result.current.busy]).toEqual([false, false])
})
