/*
 * Switches `absent` on and off around the form: before any entry the notice replaces the form,
 * after a typed text it no longer does.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { AttendAssignment } from './AttendAssignment'

jest.mock('expo-audio', () => ({}))
jest.mock('expo-video', () => ({}))
jest.mock('@/ui/navigation/useMoves', () => ({ useMoves: () => ({}) }))

test('only a hand-in that nobody has begun gives way to the deadline', () => {
  const page = (absent: boolean) => <AttendAssignment assignment={{ id: 7, absent }} classroomID={5} />
  const view = render(page(false))
  // `query` gives null for a missing field, where `get` would throw.
  const text = () => screen.queryByPlaceholderText('Write something here..')
  view.rerender(page(true))
  screen.getByText('You are absent')
  expect(text()).toBeNull()
  view.rerender(page(false))
  fireEvent.changeText(text()!, 'The third has two answers')
  view.rerender(page(true))
  expect(text()).toHaveDisplayValue('The third has two answers')
})
