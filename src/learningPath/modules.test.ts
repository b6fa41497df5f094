import { LearningPathType } from '@/core/common/enums'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { moduleFeeTree, videoTotals } from './modules'

const { LEARNING_PATH, VIDEO, YOUTUBE_VIDEO, ASSESSMENT } = LearningPathType

const path: LearningPathItemRecord = {
  id: 1,
  type: LEARNING_PATH,
  name: '',
  contents: [
    { id: 2, type: VIDEO, duration: 60, currency: '', free: true },
    {
      id: 3,
      type: LEARNING_PATH,
      name: 'Basics',
      price: 900,
      currency: 'USD',
      feeDiscount: { type: 1, discount: 100 },
      contents: [
        { id: 4, type: YOUTUBE_VIDEO, duration: 5, free: true },
        { id: 5, type: ASSESSMENT, duration: 900 },
        { id: 6, type: LEARNING_PATH, name: 'More', currency: '', price: 0 },
      ],
    },
    {
      id: 7,
      type: LEARNING_PATH,
      unPublished: true,
      contents: [
        { id: 8, type: VIDEO, duration: 35 },
        { id: 9, type: LEARNING_PATH },
      ],
    },
  ],
}

test('videos count at every depth, published or not', () => {
  expect(videoTotals(path)).toEqual({ count: 3, seconds: 100 })
  expect(videoTotals(undefined)).toEqual({ count: 0, seconds: 0 })
})

test('only published modules have a fee to change', () => {
  const basics = {
    id: 3,
    name: 'Basics',
    price: 900,
    currency: 'USD',
    feeDiscount: { type: 1, discount: 100 },
    showFeeDiscount: true,
    contents: { total: 3, freeContents: 1, paidContents: 2 },
    lPids: [
      {
        id: 6,
        name: 'More',
        price: 0,
        currency: 'EUR',
        feeDiscount: { type: 0, discount: 0 },
        showFeeDiscount: false,
        contents: { total: 0, freeContents: 0, paidContents: 0 },
        lPids: [],
      },
    ],
  }
  expect(moduleFeeTree(path, 'EUR')).toEqual({
    id: 1,
    name: '',
    price: 0,
    currency: 'USD',
    contents: 3,
    lPids: [basics],
  })
})
