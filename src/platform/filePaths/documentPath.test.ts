/*
 * Runs a table of picker addresses through `documentPath`, with "/shared" as the home folder, and
 * expects undefined where an address tells no path. The row with "a:b.pdf" shows that only the
 * first colon ends the volume's name.
 */
import { documentPath } from './documentPath'

const storage = 'content://com.android.externalstorage.documents'
const downloads = 'content://com.android.providers.downloads.documents'
test.each([
  [`${storage}/tree/primary%3ASchool%2FMy%20notes`, '/shared/School/My notes'],
  [`${storage}/tree/primary%3A`, '/shared'],
  [`${storage}/tree/1A2B-3C4D%3ASchool`, '/storage/1A2B-3C4D/School'],
  [`${storage}/tree/home%3A`, '/shared/Documents'],
  [`${storage}/tree/primary%3ASchool/document/primary%3ASchool%2Fa%3Ab.pdf`, '/shared/School/a:b.pdf'],
  [`${downloads}/tree/downloads`, '/shared/Download'],
  [`${downloads}/document/raw%3A%2Fshared%2FDownload%2Fa.pdf`, '/shared/Download/a.pdf'],
  [`${downloads}/document/1042`, undefined],
  ['content://media/external/images/12', undefined],
])('%s', (address, path) => expect(documentPath(address, '/shared')).toBe(path))
