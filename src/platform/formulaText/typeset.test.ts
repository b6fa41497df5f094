import { typeset } from './typeset'

// The library itself, as browsers have it. Without `typeset` it would never end with the first four.
const library = () => {
  Object.assign(globalThis, { HTMLElement: class {} })
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  return jest.requireActual<typeof import('mathlive')>('mathlive')
}

test.each([
  ['\\color{x', true],
  ['\\hspace x % and so on', true],
  ['\\mod{\\char x}', true],
  ['\\rule[x', false],
  ['\\constructor', false],
  ['\\frac{1}{2}', true],
])('%s is drawn: %p', (tex, isDrawn) => {
  const { convertLatexToMarkup } = library()
  expect(!!typeset(tex, (prepared) => convertLatexToMarkup(prepared))).toBe(isDrawn)
})
