import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { observables } from '@/core/hubs/observables'
import { dialogsHaveGone, open } from '@/platform/modal/leaving'
import { AlertDialogBox } from './AlertDialogBox'
import { Modal } from './Modal'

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

test('a dialog over which an iPhone shows something stays, until it can be touched again', async () => {
  const closed = jest.fn()
  render(
    <Modal onForceCloseModal={closed}>
      <Text>sheet</Text>
    </Modal>,
  )
  open.add({})
  await dialogsHaveGone()
  observables.triggerForceCloseModalObservable(true)
  expect(closed).not.toHaveBeenCalled()
  fireEvent(screen.getByText('sheet'), 'touchStart')
  observables.triggerForceCloseModalObservable(true)
  expect(closed).toHaveBeenCalled()
})
