import { refusal, typeAs, type AttachmentKind } from './kinds'

test.each<[AttachmentKind, string, number, string | undefined]>([
  ['video', 'video/mp4', 365_953_024, undefined],
  ['video', 'video/mp4', 365_953_025, "Invalid file a. You can't upload files larger than 350mb."],
  ['video', 'video/quicktime', 9, 'Invalid file a. Only mp4/m4v video files are supported.'],
  ['video', 'application/pdf', 9, 'Invalid file a. Only mp4/m4v video files are supported.'],
  ['audio', 'audio/x-m4a', 9, undefined],
  ['audio', 'audio/aac', 9, 'Invalid file a. The selected audio file is not supported.'],
  ['document', 'application/pdf', 400_000_000, undefined],
  ['photos', 'image/png', 0, 'Invalid file a'],
])('%s %s of %d bytes', (kind, type, size, said) =>
  expect(refusal(kind, { name: 'a', type, size })).toBe(said),
)

test('a sound that the device calls something else is measured as a sound', () =>
  expect(typeAs('audio', 'application/ogg')).toBe('audio/ogg'))
