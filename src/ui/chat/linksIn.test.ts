/*
 * Checks linksIn against a table of typed texts and the exact addresses each must give, in order:
 * the meeting address comes before the word that was found.
 */
import { meetingHost } from '@/core/services/env'
import { linksIn } from './linksIn'

test.each([
  ['see www.example.org/a?b=1#c tomorrow', ['http://www.example.org/a?b=1#c']],
  ['HTTPS://example.org/A', ['https://example.org/A']],
  ['line\nhttp://example.org', ['http://example.org']],
  ['write to meera@greenridge.example', ['http://meera@greenridge.example']],
  [`${meetingHost}/abc`, [`https://${meetingHost}/abc`]],
  [`Https://${meetingHost}/abc`, [`https://${meetingHost}/abc`]],
  [
    `join www.example.org or ${meetingHost}`,
    [`https://join www.example.org or ${meetingHost}`, 'http://www.example.org'],
  ],
  ['example.org without a start', []],
  ['at 10:30, (www.example.org)', []],
  ['', []],
])('%j holds %j', (text, links) => expect(linksIn(text)).toEqual(links))
