/*
 * Checks which texts `videoIdOf` takes for a link to the video site, and that `storedVideoId` also
 * reads an older form.
 */
import { videoShortHost, videoSiteHost } from '@/core/services/env'
import { storedVideoId, videoIdOf } from './videoLinks'

const main = videoSiteHost
const short = videoShortHost
/**
 * Eleven characters, the exact length that the pattern asks for, with `_` and `-` among them.
 */
const id = 'vAb_1-23456'

test.each([
  [`https://${main}/watch?v=${id}`, id],
  [`http://www.${main}/watch?v=${id}&t=12s`, id],
  [`m.${main}/watch?list=a&v=${id}`, id],
  [`${short}/${id}`, id],
  [`https://${short}/${id}?si=x`, id],
  [`${main}/embed/${id}`, id],
  [`${main}/v/${id}`, id],
  [` https://${main}/watch?v=${id}`, undefined],
  [`HTTPS://${main}/watch?v=${id}`, undefined],
  [`https://${main}/watch?v=${id}x`, undefined],
  [`https://${main}/watch?v=short`, undefined],
  [`https://${main}/channel/${id}`, undefined],
  [`https://${main.replace('.', 'x')}/watch?v=${id}`, undefined],
  [`https://${main}/watch?v=${id} and more`, undefined],
])('%s names the video %s', (text, video) => expect(videoIdOf(text)).toBe(video))

// The `old.` host fails the strict pattern, so the id is found through `/u/1/` by the looser one.
test('a stored link may have an older form', () => {
  expect(storedVideoId(`https://old.${main}/u/1/${id}`)).toBe(id)
  expect(storedVideoId('https://example.org/watch')).toBeUndefined()
})
