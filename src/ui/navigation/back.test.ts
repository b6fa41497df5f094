import { useNavigation } from '@react-navigation/native'
import { renderHook } from '@testing-library/react-native'
import { pressBack, useBack } from './back'

jest.mock('@react-navigation/native', () => ({ useNavigation: jest.fn() }))

test('a page beneath others gets the back key only if it asks for it, and after them', () => {
  const asked: string[] = []
  const page = (name: string, focused: boolean, takes: boolean, beneath?: boolean) => {
    jest.mocked(useNavigation).mockReturnValue({ isFocused: () => focused })
    renderHook(() => useBack(() => (asked.push(name), takes), { beneath }))
  }
  page('unseen', false, true)
  page('beneath', false, true, true)
  page('in front', true, false)
  expect(pressBack()).toBe(true)
  expect(asked).toEqual(['in front', 'beneath'])
})
