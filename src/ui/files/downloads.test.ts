import { storage } from '@/core/kept/storage'
import { files, held } from '@/platform/files/fake'
import type { Incoming } from '@/platform/files/types'
import { downloadAndSaveFileLoc, getDownloadedFileObservable, getFilePath } from './downloads'
import { downloadName, getFileIDFromUrl } from './fileIds'

jest.mock('@/platform/files', () => require('@/platform/files/fake'))
jest.mock('@/platform/folder', () => ({ savedFilesFolder: () => '/Downloads' }))

test.each([
  ['http://localhost/files/9-c.pdf?at=1/2', '9-c.pdf', 'application/pdf', '9-c.pdf.pdf'],
  ['class-report-4', 'class-report-4', 'text/plain', 'class-report-4.txt'],
  ['/x/report', 'report', 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet', 'report.xlsx'],
  ['photo', 'photo', 'image/jpeg', 'photo.jpeg'],
  ['/files/..%2F..%2Fauth', '..%2F..%2Fauth', 'text/html', '_2F.._2Fauth.html'],
])('%s is kept as %s; a %s in %s', (address, id, type, name) => {
  expect(getFileIDFromUrl(address)).toBe(id)
  expect(downloadName(id, type)).toBe(name)
})

const sent = jest.fn()
beforeEach(() => {
  files.receive = async (incoming: Incoming) => {
    sent(incoming)
    held.set(incoming.path, new Blob(['%PDF']))
    return { status: incoming.url.endsWith('/gone') ? 404 : 200, type: 'application/pdf' }
  }
})

const own = 'http://localhost:4000/classroom-service/report'
test.each([
  ['a report', [own, 'application/pdf', 'report-4', 'mine', 'Asia/Kolkata'], 'POST', 'mine'],
  ['a file', [own, 'application/pdf', 'report-4', 'mine'], 'GET', 'mine'],
  ['a public file', [own, 'application/pdf', '', 'mine'], 'GET', ''],
  ['a file of another host', ['https://example.org/a', 'text/plain', 'a', 'mine'], 'GET', undefined],
] as const)('%s goes out with what its server may see', async (_, download, method, Authorization) => {
  await downloadAndSaveFileLoc(...(download as unknown as [string, string]))
  const { headers, ...request } = sent.mock.lastCall[0] as Incoming
  expect(request.method).toBe(method)
  expect(request.body).toBe(method === 'POST' ? '{"timeZone":"Asia/Kolkata"}' : undefined)
  expect(headers.Authorization).toBe(Authorization)
})

test('a download is found again until its file has gone', async () => {
  const heard = jest.fn()
  getDownloadedFileObservable().subscribe(heard)
  const path = await downloadAndSaveFileLoc('http://localhost:4000/files/7-notes.pdf', 'application/pdf')
  expect(path).toBe('/Downloads/7-notes.pdf.pdf')
  expect(heard).toHaveBeenCalledWith({ file: '7-notes.pdf', path })
  expect(await getFilePath('http://localhost:4000/files/7-notes.pdf?again')).toBe(path)
  held.clear()
  expect(await getFilePath('7-notes.pdf', false)).toBeNull()
  expect(await storage.get('file_7-notes.pdf')).toBeUndefined()
})

test('an error page is not remembered as the report', async () => {
  await expect(downloadAndSaveFileLoc('http://localhost:4000/gone', 'application/pdf')).rejects.toEqual({
    status: 404,
    message: 'Something went wrong. Status - 404',
  })
  expect(await getFilePath('http://localhost:4000/gone')).toBeNull()
  expect([...held.keys()].filter((path) => path.includes('gone'))).toEqual([])
})
