import { readReply } from './readReply'

test('what a record lacks is not null, but clears what was held; a reply of nothing stays one', () => {
  const { files = [], icon = 'usual' } = readReply('{"files":null,"icon":null}')
  expect([files, icon]).toEqual([[], 'usual'])
  const held = { icon: 'old', name: 'Maths' }
  expect({ ...held, ...readReply('{"icon":null}') }).toStrictEqual({ icon: undefined, name: 'Maths' })
  expect([readReply('null'), readReply('[null,{"a":[{"b":null}]}]')]).toEqual([null, [null, { a: [{}] }]])
})
