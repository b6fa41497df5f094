import { manipulateAsync, type ActionCrop } from 'expo-image-manipulator'
import { cut, middlePart } from '@/platform/pick/crop'
import { moved, partIn, viewOf } from './cropping'

jest.mock('expo-image-manipulator', () => ({ manipulateAsync: jest.fn(async () => ({})), SaveFormat: {} }))

const photo = { width: 1000, height: 2000 }
const cover = { width: 1359, height: 300 }
const round = (part: object) => Object.values(part).map((value) => Math.round(value as number))

test.each([
  ['its middle at first', viewOf(photo), [1000, 221, 0, 890]],
  ['the part above', { zoom: 1, x: 500, y: 300 }, [1000, 221, 0, 190]],
  ['nothing beyond the edge', { zoom: 1, x: 900, y: -500 }, [1000, 221, 0, 0]],
  ['a smaller part, zoomed', { zoom: 2, x: 900, y: 1000 }, [500, 110, 500, 945]],
  ['never less than the frame needs', { zoom: 0.2, x: 500, y: 1000 }, [1000, 221, 0, 890]],
])('a tall photo as a cover: %s', (_, view, part) => {
  expect(round(partIn(photo, cover, view))).toEqual(part)
  expect(round(partIn(photo, cover, moved(photo, cover, view)))).toEqual(part)
})

test('no rounding leads out of the photo, where Android refuses to cut', async () => {
  for (let width = 1000; width < 4000; width += 10) {
    const wide = { path: '', name: '', mime: '', width, height: width / 2 }
    for (const crop of [cover, { width: 800, height: 800 }]) await cut(wide, middlePart(wide, crop), crop)
  }
  const parts = jest.mocked(manipulateAsync).mock.calls.map(([, actions]) => (actions![0] as ActionCrop).crop)
  expect(parts.filter(({ originX, originY }) => originX < 0 || originY < 0)).toEqual([])
})
