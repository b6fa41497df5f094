/*
 * Checks how chat text is cut into links and marked runs, by joining the pieces with bars so that
 * one string shows every cut.
 */
import { textSegments } from './textLinks'
import { markedRuns } from './textMarkup'

const host = 'meet.example.org'

// Links stand in brackets.
test.each([
  ['See https://a.org/b. Then go', 'See |[https://a.org/b]|. Then go'],
  ['WWW.a.org', '[WWW.a.org]'],
  ['a (https://a.org/x_(y)) b', 'a (|[https://a.org/x_(y)]|) b'],
  ['https:// and www. are none', 'https:// and www. are none'],
  ['www.a.org,www.b.org!', '[www.a.org,www.b.org]|!'],
  ['join meet.example.org/ab-cd now', 'join |[https://meet.example.org/ab-cd]| now'],
  ['https://meet.example.org/ab', '[https://meet.example.org/ab]'],
  ['http://meet.example.org/ab', '[http://meet.example.org/ab]'],
  ['my.meet.example.org/ab', 'my.meet.example.org/ab'],
  ['', ''],
])('finds the links of %j', (text, expected) => {
  const segments = textSegments(text, host)
  expect(segments.map((s) => (s.link ? `[${s.text}]` : s.text)).join('|')).toBe(expected)
})

// In the last row the underscores survive because a run that is already bold isn't searched for
// further marks.
test.each([
  ['*a* and *b c*', 'bold:a| and |bold:b c'],
  ['2 * 3 * 4', '2 * 3 * 4'],
  ['Work out 12*5 and 7*3', 'Work out 12*5 and 7*3'],
  ['(a)*b + x**2 + y**2', '(a)*b + x**2 + y**2'],
  ['pages 5~6, 7~8', 'pages 5~6, 7~8'],
  ['आज *कल*, (*b*)', 'आज |bold:कल|, (|bold:b|)'],
  ['~old~ _new_', 'strike:old| |italic:new'],
  ['snake_case_name', 'snake_case_name'],
  ['*a _b_*', 'bold:a _b_'],
])('reads the markup of %j', (text, expected) => {
  expect(
    markedRuns(text)
      .map((run) => (run.mark ? `${run.mark}:${run.text}` : run.text))
      .join('|'),
  ).toBe(expected)
})

// Marks that are never closed: the pattern then swallows the rest of the line, or of the word for
// `_`, instead of trying again at each mark.
test.each(['*a ', '~a ', '_a.', '*a ~a _a.'])('reads 200,000 characters of %j at once', (part) => {
  const text = part.repeat(200_000 / part.length)
  const start = performance.now()
  // A match without a closed pair is skipped, so the text comes back as one run.
  expect(markedRuns(text)).toEqual([{ text }])
  expect(performance.now() - start).toBeLessThan(1000)
})
