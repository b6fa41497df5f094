import { fullAddress, openLink } from './links'

const mockOpen = jest.fn()
jest.mock('./openAddress', () => ({ openAddress: (address: string) => mockOpen(address) }))

test.each([
  ['https://a.org/b?c=d', 'https://a.org/b?c=d'],
  ['HTTP://a.org', 'HTTP://a.org'],
  ['www.a.org', 'http://www.a.org'],
  ['ftp.a.org/x', 'ftp://ftp.a.org/x'],
  ['a.org:8080/x', 'http://a.org:8080/x'],
  // eslint-disable-next-line no-script-url
  ['javascript:alert(1)', undefined],
  ['file:///etc/passwd', undefined],
  ['intent://scan#Intent;end', undefined],
  ['client://Home', undefined],
  ['//a.org', undefined],
  ['https:///a', undefined],
  ['', undefined],
])('%j means %j', (link, address) => expect(fullAddress(link)).toBe(address))

test('tells whether the link was opened', async () => {
  mockOpen.mockResolvedValueOnce(undefined)
  expect(await openLink('www.a.org')).toBe(true)
  mockOpen.mockRejectedValueOnce(new Error('no app'))
  expect(await openLink('ftp.a.org')).toBe(false)
  expect(await openLink('file:///a')).toBe(false)
  expect(mockOpen.mock.calls).toEqual([['http://www.a.org'], ['ftp://ftp.a.org']])
})
