/*
 * Checks the choice of the page in view, with pages of equal height that follow each other without
 * gaps.
 */
import { pageInView } from './pageInView'

const pages = (count: number, height: number) =>
  Array.from({ length: count }, (_, at) => ({ top: at * height, height }))

// In the second row the view spans 350 to 750: page 1 shows 150 of 400, page 2 shows 250, so 2
// wins.
test.each([
  ['the first page fills the view', pages(5, 500), 0, 400, 1, 1],
  ['scrolled to the end of a page', pages(5, 500), 350, 400, 1, 2],
  ['slides: all of two pages is seen, the chosen one counts', pages(6, 200), 800, 400, 6, 6],
  ['slides: the chosen one has gone', pages(6, 200), 0, 400, 6, 1],
  ['a zoomed page is taller than the view', pages(3, 1500), 1400, 600, 1, 2],
])('%s', (_, spans, top, height, current, page) => {
  expect(pageInView(spans, { top, height }, current)).toBe(page)
})
