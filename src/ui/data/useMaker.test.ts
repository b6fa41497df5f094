/*
 * Checks that a form whose request got no answer recognises its own record on the board, and not
 * one with the same text that was there before.
 */
import { renderHook } from '@testing-library/react-native'
import { useMaker } from './useMaker'

const lost = { message: 'Network request failed' }
const now = () => new Date().toISOString().slice(0, 23)

test('another record that looks the same is not taken for the one whose answer was lost', async () => {
  const board = [{ id: 1, msg: 'No lessons tomorrow', time: '2020-01-01T08:00:00' }]
  const post = jest.fn(async () => {
    const notice = { id: board.length + 1, msg: 'No lessons tomorrow', time: now() }
    board.unshift(notice)
    return notice
  })
  const form = () => {
    // Each form has a maker of its own, kept between its calls, so a second try knows of the
    // first.
    const { result } = renderHook(() => useMaker())
    return () =>
      result.current(
        post,
        async () => ({ body: board }),
        (made) => made[0],
      )
  }
  await form()()

  const again = form()
  // Nothing is written this time, so the two equal notices on the board must not pass for success.
  post.mockRejectedValueOnce(lost)
  await expect(again()).rejects.toBe(lost)
  // Here the notice is written and only the answer is lost, so the call returns it.
  post.mockImplementationOnce(async () => {
    board.unshift({ id: 3, msg: 'No lessons tomorrow', time: now() })
    throw lost
  })
  expect(await again()).toBe(board[0])
  expect([board.length, post.mock.calls.length]).toEqual([3, 3])
})
