/*
 * Checks which files are refused and with what words, by running the rules of a file kind through
 * refusalOf and its own refusal.
 */
import { refusalOf } from '@/ui/files/pickRules'
import { fileKinds } from './fileKinds'

/**
 * Counts in units of 1024 squared, so 200 gives 209715200, exactly the video limit.
 */
const megabytes = (count: number) => count * 1024 ** 2

// The limit itself passes and one byte more is refused. A brochure of 400 MB passes because
// documents have no upper limit.
test.each([
  ['video', 'video/mp4', megabytes(200), undefined],
  [
    'video',
    'video/mp4',
    megabytes(200) + 1,
    { title: 'Alert', text: "Invalid file. You can't upload files larger than 200mb." },
  ],
  ['video', 'video/mp4', 0, { text: 'Invalid file, Choose another file' }],
  ['brochure', 'application/pdf', megabytes(400), undefined],
  [
    'brochure',
    'application/pdf',
    0,
    { title: 'Error', text: 'Cannot upload this file. Choose another file to upload.' },
  ],
])('a %s of the type %s with %d bytes', (field, type, size, refused) => {
  const kind = fileKinds.find((one) => one.field === field)!
  const why = refusalOf({ type, size }, kind.rules)
  // Without a refusal `why` is undefined and the short-circuit passes that on.
  expect(why && kind.refusal(why)).toEqual(refused)
})
