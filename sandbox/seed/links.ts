/*
 * Answers with a ready-made preview for an address, without fetching the page. The host name is
 * the key into a small fixed table, and the entry found there is joined to the address itself.
 */
import type { LinkPreview } from '../kernel/chat'
import { seedFile } from '../kernel/files'
import { refuse } from '../kernel/refusal'

/** What is known of the web. Pages of other hosts have no preview. */
const pages: Record<string, Omit<LinkPreview, 'url'>> = {
  'maths.example.org': {
    title: 'Play with a parabola',
    description: 'Drag a, b and c and watch what the curve does.',
    image: seedFile('link-parabola.jpg'),
  },
  'videos.example.org': {
    title: 'Why does a spinning top not fall?',
    description: 'Eight minutes, one top, no formulas.',
    image: seedFile('cover-6.jpg'),
  },
  'meet.example.org': { title: 'Join the meeting', description: 'A room is waiting for you.' },
  'greenridge.example': {
    title: 'Greenridge Academy',
    description: 'Small classes, live and recorded.',
    image: seedFile('cover-1.jpg'),
  },
  'example.org': { title: 'Example', description: 'A page without a picture.' },
  'example.com': { title: 'Example', description: 'A page without a picture.' },
}

export function previewOf(url: string): LinkPreview {
  // `new URL` throws on an address that it can't parse, so the check has to come first.
  if (!URL.canParse(url)) refuse(400, 'Bad Request')
  const { hostname } = new URL(url)
  return { url, hostName: hostname, ...pages[hostname.replace(/^www\./, '')] }
}
