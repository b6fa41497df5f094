import { endingOf } from './openFile'

jest.mock('./openDeviceFile', () => ({}))

test.each([
  ['notes.pdf', 'application/octet-stream', 'pdf'],
  ['Chapter 1.2', 'application/msword', 'msword'],
  ['Chapter', 'application/pdf', 'pdf'],
  ['all.rar', 'application/x-rar', 'rar'],
])('"%s" of the type %s opens as %s', (name, type, ending) => expect(endingOf(name, type)).toBe(ending))
