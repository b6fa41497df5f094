import { act, render, screen } from '@testing-library/react-native'
import { FlatList, Text } from 'react-native'
import { observables } from '@/core/hubs/observables'
import { AlertDialogBox } from './AlertDialogBox'
import { Modal } from './Modal'

jest.mock('@/platform/modal', () => jest.requireActual('@/platform/modal'))

test('a forced close asks the owners of what is visible, and nobody else', () => {
  const closed: string[] = []
  const modal = (name: string, visible: boolean) => (
    <Modal visible={visible} onForceCloseModal={() => closed.push(name)}>
      <Text>{name}</Text>
    </Modal>
  )
  const all = (sheet: boolean) => (
    <>
      {modal('sheet', sheet)}
      {modal('hidden', false)}
      <AlertDialogBox visible onCancelButtonPressed={() => closed.push('dialog')} />
      <AlertDialogBox visible okButtonTitle="OK" />
    </>
  )
  render(all(true))
  const force = (value: boolean) => act(() => observables.triggerForceCloseModalObservable(value))
  force(false)
  expect(closed).toEqual([])
  force(true)
  expect(closed).toEqual(['sheet', 'dialog'])
  screen.rerender(all(false))
  force(true)
  expect(closed).toEqual(['sheet', 'dialog', 'dialog'])
  screen.unmount()
  force(true)
  expect(closed).toHaveLength(3)
})

test('a list in a dialog scrolls by itself, also when a list of the page holds the dialog', () => {
  const inner = <FlatList data={[1]} renderItem={() => null} testID="inner" />
  render(<FlatList data={[1]} renderItem={() => <Modal>{inner}</Modal>} />)
  expect(screen.getByTestId('inner').type).toBe('RCTScrollView')
})
