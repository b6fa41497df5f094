/*
 * Drives the queue of questions through the dialog of `AskHost`: by pressing its buttons, by a
 * forced close, or by taking away the page that asked. The queue lives in the module and outlasts
 * a test, so each test settles all it has asked; a question left open would stand before those of
 * the next test.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { observables } from '@/core/hubs/observables'
import { useAsk, confirm } from './ask'
import { AskHost } from './AskHost'
import { BottomSheet } from './BottomSheet'

const question = (title: string) => ({ title, yes: 'Yes', no: 'No' })

test('questions wait for each other, over an open sheet too', async () => {
  const page = (sheet: boolean) => (
    <>
      <AskHost />
      <BottomSheet isVisible={sheet}>
        <Text>Sheet</Text>
      </BottomSheet>
    </>
  )
  render(page(true))
  let answers: Promise<boolean[]>
  // All three enter the queue at once, within `act`; `void` keeps the unsettled promise from being
  // returned to it, which would make `act` asynchronous.
  act(
    () => void (answers = Promise.all(['First', 'Second', 'Third'].map((title) => confirm(question(title))))),
  )
  expect(screen.queryByText('Second')).toBeNull()
  expect(screen.getAllByText('First')).toHaveLength(1)
  fireEvent.press(screen.getByText('Yes'))
  // The sheet goes, and the page itself asks on.
  screen.rerender(page(false))
  fireEvent.press(screen.getByText('No'))
  screen.getByText('Third')
  // A forced close refuses the open question, so Third gives the last false.
  act(() => observables.triggerForceCloseModalObservable(true))
  expect(await answers!).toEqual([true, false, false])
})

test('what a page still asks when it is left counts as refused', async () => {
  let answer: Promise<boolean>
  function Page() {
    const ask = useAsk()
    return <Text onPress={() => void (answer = ask(question('Leave?')))}>Ask</Text>
  }
  // The host stands outside the page, so it is still there to show that the question has gone.
  const root = (open: boolean) => (
    <>
      {open && <Page />}
      <AskHost />
    </>
  )
  render(root(true))
  fireEvent.press(screen.getByText('Ask'))
  screen.getByText('Leave?')
  screen.rerender(root(false))
  expect(await answer!).toBe(false)
  expect(screen.queryByText('Leave?')).toBeNull()
})

test('what is urgent takes back what pages still ask, and nothing else', async () => {
  const page = renderHook(() => useAsk())
  render(<AskHost />)
  let answer: Promise<boolean>
  act(() => void (answer = page.result.current(question('Submit?'))))
  act(() => void confirm({ ...question('Over'), urgent: true }))
  expect(await answer!).toBe(false)
  expect(screen.queryByText('Submit?')).toBeNull()
  fireEvent.press(screen.getByText('Yes'))

  // Asked without a signal, Paid belongs to no page, so the urgent question queues behind it: the
  // first Yes closes Paid, the second Over.
  act(() => void confirm(question('Paid')))
  act(() => void confirm({ ...question('Over'), urgent: true }))
  fireEvent.press(screen.getByText('Yes'))
  screen.getByText('Over')
  fireEvent.press(screen.getByText('Yes'))
})

test('a firm question is closed by its button alone', async () => {
  render(<AskHost />)
  let answer: Promise<boolean>
  act(() => void (answer = confirm({ title: 'Update', yes: 'Update Now', firm: true })))
  // Neither of these two may answer: a promise settles once, so a false from here would outlast
  // the Yes that follows.
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }))
  act(() => observables.triggerForceCloseModalObservable(true))
  fireEvent.press(screen.getByText('Update Now'))
  expect(await answer!).toBe(true)
})

test('fingers wait until a question can have been read, and again for the next one in its place', () => {
  // Comes before the host is drawn, so that the timers it starts are the fake ones.
  jest.useFakeTimers()
  render(<AskHost />)
  const isCovered = () => !!screen.queryByTestId('cover')
  const after = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms))
    return isCovered()
  }
  act(() => void [confirm(question('First')), confirm(question('Second'))])
  // Evaluated from left to right: covered at once, still covered at 290 ms, free at 310 ms. For
  // Second the count begins again when it appears.
  expect([isCovered(), after(290), after(20)]).toEqual([true, true, false])
  fireEvent.press(screen.getByText('Yes'))
  screen.getByText('Second')
  expect([isCovered(), after(290), after(20)]).toEqual([true, true, false])
  fireEvent.press(screen.getByText('No'))
  jest.useRealTimers()
})
