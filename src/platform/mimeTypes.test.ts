import { endingOf, fileNameOf, renamed, shownAs } from './mimeTypes'

const word = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'

test.each([
  ['notes.pdf', 'application/octet-stream', 'pdf', 'notes.pdf'],
  ['Chapter 1.2', 'application/msword', 'doc', 'Chapter 1.2.doc'],
  ['Notes of the last lesson', 'text/plain', 'txt', 'Notes of the last lesson.txt'],
  ['Essay', word, 'docx', 'Essay.docx'],
  ['Essay.DOCX', word, 'docx', 'Essay.DOCX'],
  ['all.rar', 'application/x-rar', 'rar', 'all.rar'],
  ['all', 'application/x-rar', '', 'all'],
])('"%s" of the type %s ends in "%s" and leaves as "%s"', (name, type, ending, saved) => {
  expect(endingOf(name, type)).toBe(ending)
  expect(fileNameOf(name, type)).toBe(saved)
})

test.each([
  ['application/pdf', 'application/pdf'],
  ['IMAGE/JPEG', 'image/jpeg'],
  ['video/mp4', 'video/mp4'],
  ['text/plain', 'text/plain;charset=utf-8'],
  ['text/csv; charset=latin1', 'text/plain;charset=utf-8'],
  ['text/html', undefined],
  ['image/svg+xml', undefined],
  ['application/xhtml+xml', undefined],
  ['text/xml', undefined],
  ['', undefined],
])('a browser may show %s as %s', (type, shown) => expect(shownAs(type)).toBe(shown))

test.each([
  ['board.jpg', 'image/jpeg', 'board.jpg'],
  ['board.jpeg', 'image/jpeg', 'board.jpeg'],
  ['board.webp', 'image/png', 'board.png'],
  ['Lesson 1.2', 'image/jpeg', 'Lesson 1.2.jpg'],
  ['', 'image/jpeg', 'picture.jpg'],
])('"%s" written anew as %s is called "%s"', (name, type, renamedTo) =>
  expect(renamed(name, type)).toBe(renamedTo),
)
