/*
 * Checks what progressOf counts: contents at any depth of nested paths, but neither the paths
 * themselves nor resources. Percentages are cut, not rounded.
 */
import { LearningPathType } from '@/core/common/enums'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { progressOf } from './progress'

const { LEARNING_PATH, VIDEO, YOUTUBE_VIDEO, ASSESSMENT, RESOURCES } = LearningPathType
const path = (...contents: Omit<LearningPathItemRecord, 'id'>[]): LearningPathItemRecord => ({
  id: 'path',
  type: LEARNING_PATH,
  contents: contents.map((item, at) => ({ ...item, id: at })),
})
/**
 * One second short of its end, so it counts towards the total but not as completed.
 */
const film = { type: VIDEO, duration: 60, watchDuration: 59 }
/**
 * A score of 0 still counts as taken.
 */
const taken = { type: ASSESSMENT, result: { score: 0 } } as LearningPathItemRecord

test.each([
  ['nothing', path(), 0, 0, 0],
  ['no path at all', undefined, 0, 0, 0],
  [
    'one of three',
    path({ ...film, type: YOUTUBE_VIDEO, watchDuration: 60 }, film, { type: ASSESSMENT }),
    3,
    1,
    33,
  ],
  ['what lies in modules, without files', path(path(path(taken), film), { type: RESOURCES }), 2, 1, 50],
])('%s', (_, root, total, completed, percent) =>
  expect(progressOf(root)).toMatchObject({ total, completed, percent }),
)
