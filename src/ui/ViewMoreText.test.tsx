/*
 * Sends the layout events that a real screen would, and checks when the button under a cut text
 * appears and what it does. Heights come in pairs: first the visible text, then the hidden copy
 * that measures the whole.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ViewMoreText } from './ViewMoreText'

const layout = (text: string, heights: number[]) =>
  heights.forEach((height, at) => {
    // Looked up anew for each height, since the hidden copy may be drawn only after the visible
    // text has reported its width.
    const copies = screen.queryAllByText(text, { includeHiddenElements: true })
    fireEvent(copies[at]!, 'layout', { nativeEvent: { layout: { width: 300, height } } })
  })
const toggle = () => screen.queryByText(/^View/)?.props.children

test('follows its text and offers the rest only where there is one', () => {
  render(<ViewMoreText text="aaaa" numberOfLines={2} />)
  layout('aaaa', [40, 40])
  expect(toggle()).toBeUndefined()
  // As long as before, but of wider letters.
  screen.rerender(<ViewMoreText text="WWWW" numberOfLines={2} />)
  // A whole of 80 against a cut of 40 exceeds the one pixel of tolerance, so the rest is offered.
  layout('WWWW', [40, 80])
  expect(toggle()).toBe('View More')
  fireEvent.press(screen.getByText('View More'))
  expect(screen.getByText('WWWW').props.numberOfLines).toBeUndefined()
  expect(toggle()).toBe('View Less')
  // New contents close the opened text, which brings the limit of two lines back.
  screen.rerender(<ViewMoreText text="iiii" numberOfLines={2} />)
  layout('iiii', [20, 20])
  expect(screen.getByText('iiii').props.numberOfLines).toBe(2)
  expect(toggle()).toBeUndefined()
})

test('the same pieces in a new list are not measured again', () => {
  render(<ViewMoreText text={['a', 'b']} numberOfLines={1} />)
  layout('ab', [20, 60])
  // Equal pieces keep the measured height: no second copy is drawn, and 60 against 20 still offers
  // the rest.
  screen.rerender(<ViewMoreText text={['a', 'b']} numberOfLines={1} />)
  expect(screen.getAllByText('ab', { includeHiddenElements: true })).toHaveLength(1)
  expect(toggle()).toBe('View More')
})

test('a screen that shows the whole text elsewhere is called instead', () => {
  const elsewhere = jest.fn()
  render(<ViewMoreText text="long" numberOfLines={1} onViewMorePressed={elsewhere} />)
  layout('long', [20, 60])
  fireEvent.press(screen.getByText('View More'))
  expect(elsewhere).toHaveBeenCalledTimes(1)
  expect(toggle()).toBe('View More')
})
