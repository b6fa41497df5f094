import { runInNewContext } from 'node:vm'
import { cut } from './chunks'

type File = ReturnType<typeof file>
const file = (name: string, isAsync: boolean, ...texts: string[]) => ({
  type: 'js',
  filename: `js/${name}-0f.js`,
  originFilename: `src/${name}.tsx`,
  metadata: { isAsync, requires: [] as string[] },
  source: texts.join('\n'),
})

/** A module that needs its parts, and can tell where its pages are. */
function moduleText(id: number, parts: number[], pages: number[] = [], paths = {}) {
  const calls = parts.map((_, at) => `r(d[${at}]);`).join('')
  const places = pages.map((_, at) => `find(d[${parts.length + at}],d.paths)`).join()
  const needs = JSON.stringify(pages.length ? Object.assign({ paths }, [...parts, ...pages]) : parts)
  return `__d(function(r,m,d){${calls}m.pages=(find)=>[${places}]},${id},${needs});`
}

/** The start opens the pages 1 and 2, which share 20. Page 2 opens 3, for which the bundler made no file. */
const built = (third = moduleText(3, [20])) => [
  file('__common', false, moduleText(20, [21]), moduleText(21, []), third),
  file(
    'index',
    false,
    moduleText(0, [9], [1, 2], { 1: '/js/Page1-0f.js', 2: '/js/Page2-0f.js' }),
    moduleText(9, []),
    '__r(0);',
  ),
  file('Page1', true, moduleText(1, [20, 9])),
  file('Page2', true, moduleText(2, [20], [3])),
]

/** Reads files as a browser does, and returns how a module is run: with the paths of its pages. */
function read(files: File[]) {
  const modules = new Map<number, [factory: (...given: unknown[]) => void, needs: object]>()
  const run = (id: number): string[] => {
    const [factory, needs] = modules.get(id)!
    const itself = { pages: (_find: (page: number, paths: Record<number, string>) => string): string[] => [] }
    factory(run, itself, needs)
    return itself.pages((page, paths) => paths[page]!)
  }
  const define = (factory: () => void, id: number, needs: object) => modules.set(id, [factory, needs])
  for (const { source } of files) runInNewContext(source, { __d: define, __r: run })
  return run
}

test('a page needs only the start and its own file, also when it had none', () => {
  const files = cut(built()) as File[]
  const start = files.filter(({ metadata }) => !metadata.isAsync)
  const fileAt = (path?: string) => files.find(({ filename }) => `/${filename}` === path)!
  const [first, second] = read(start)(0)
  expect(read([...start, fileAt(first)])(1)).toEqual([])
  const [third] = read([...start, fileAt(second)])(2)
  expect(read([...start, fileAt(third)])(3)).toEqual([])
  expect(start.map(({ source }) => source).join()).not.toContain(',20,')
})

test('a file gets another name with each change in what it leads to', () => {
  const names = (files: File[]) => files.map(({ filename }) => filename)
  const [before, after] = [built(), built(moduleText(3, []))].map((files) => names(cut(files) as File[]))
  const same = after!.filter((name) => before!.includes(name))
  // One file of the start, which only holds module 9, and the page that leads nowhere.
  expect(same.map((name) => name.split('-')[0])).toEqual(['js/start', 'js/Page1'])
})
