import { observables } from '@/core/hubs/observables'
import type { ClassroomRecord } from '@/records/classroom'
import { getClassroom, keepRecordsCurrent, learn, queryClient, saveClassroom } from './cache'

let now = 0
let stop: () => void
beforeEach(() => {
  queryClient.clear()
  jest.spyOn(Date, 'now').mockImplementation(() => ++now)
  stop = keepRecordsCurrent()
})
afterEach(() => stop())

const row: ClassroomRecord = { id: 5, name: 'Algebra', unseenMessages: 3, course: { id: 1, name: 'New' } }
const read = () => observables.triggerMessageSeenObservable('5')
const renamed = () => observables.triggerClassroomObservables({ channel: { id: 5, name: 'Geometry' } })

test.each<[string, ClassroomRecord | undefined, () => void, Partial<ClassroomRecord>]>([
  ['makes a record', undefined, () => {}, row],
  [
    'never shortens one',
    { id: 5, name: 'Old', description: 'Sets', course: { id: 1, name: 'Old', fee: 9 } },
    () => {},
    { ...row, description: 'Sets', course: { id: 1, name: 'New', fee: 9 } },
  ],
  ['knows what was read meanwhile', { id: 5 }, read, { ...row, unseenMessages: 0 }],
  ['also when nothing was held', undefined, read, { ...row, unseenMessages: 0 }],
  ['and keeps a newer name', undefined, renamed, { ...row, name: 'Geometry' }],
])('a row %s', async (_, held, meanwhile, record) => {
  if (held) saveClassroom(held)
  await learn('classroom', async () => {
    meanwhile()
    return [row]
  })
  expect(getClassroom(5)).toMatchObject(record)
})
