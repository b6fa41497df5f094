// Cuts the browser's build into files. The bundler puts whatever two pages share into one file, which every start
// would read; here a start reads only what it runs. A page's file brings all that the page needs beyond that, so a
// module can stand in several files: the first one read counts.
const { createHash } = require('node:crypto')

/** Nearly every start shows them, so they come with it. */
const firstPages = ['src/navigation/drawer/DrawerNavigationScreen.tsx']
/** What so many pages need comes with the start, too. */
const often = 10
/** Browsers compile files side by side. */
const startFiles = 24
/** Asks them to compile all of a file's functions with it, not each at its first call: soon done for small files. */
const whole = (source) => (source.length < 150_000 ? `//# allFunctionsCalledOnLoad\n${source}` : source)

const hashOf = (text) => createHash('md5').update(text).digest('hex')

/** A module as the bundler writes it: `__d(function (…) {…}, id, needs);` */
function readModule(text) {
  const end = /\}\s*,\s*(\d+)\s*,\s*(\[[^\]]*\]|\{[^]*\})\s*\);?\s*$/.exec(text)
  if (!end) throw new Error(`Not a module: ${text.slice(0, 100)}`)
  const { paths = {}, ...needs } = JSON.parse(end[2])
  const later = new Set([...text.matchAll(/\(\s*([\w$]+)\[(\d+)\]\s*,\s*\1\.paths/g)].map(([, , at]) => at))
  return {
    id: Number(end[1]),
    factory: text.slice('__d('.length, end.index + 1),
    needs,
    paths,
    parts: Object.keys(needs).flatMap((at) => (later.has(at) ? [] : [needs[at]])),
    pages: [...later].map((at) => needs[at]),
  }
}

/** All that is reached from some modules. */
function reach(from, next, found = new Set()) {
  for (const id of from) {
    if (found.has(id)) continue
    found.add(id)
    reach(next(id), next, found)
  }
  return found
}

/** What comes at once, run or only shared by many pages, and what the file of each other page holds. */
function share(modules, first, pages) {
  const partsOf = (id) => modules.get(id).parts.filter((part) => modules.has(part))
  const start = reach(first, partsOf)
  const wanted = new Map(
    pages.map((page) => [page, [...reach([page], partsOf)].filter((id) => !start.has(id))]),
  )
  const times = new Map()
  for (const id of [...wanted.values()].flat()) times.set(id, (times.get(id) ?? 0) + 1)
  const shared = new Set([...times.keys()].filter((id) => times.get(id) >= often))
  const later = new Map()
  for (const [page, ids] of wanted) {
    if (!start.has(page) && !shared.has(page))
      later.set(
        page,
        ids.filter((id) => !shared.has(id)),
      )
  }
  return { start: [...start], shared, later }
}

/** Takes the bundler's files and returns those that stand in their place. */
function cut(files) {
  const runs = ({ source }) => /^__r\(/m.test(source)
  const entry = files.find((file) => file.type === 'js' && !file.metadata.isAsync && runs(file))
  // The runtime holds no modules, and a worker has a runtime of its own.
  const old = files.filter((file) => file === entry || (/^__d\(/m.test(file.source) && !runs(file)))
  const texts = old.flatMap(({ source }) => source.split(/^(?=__[dr]\()/m)).filter((text) => text.trim())
  const begin = texts.filter((text) => text.startsWith('__r('))
  const all = texts.filter((text) => !text.startsWith('__r(')).map(readModule)
  const modules = new Map(all.map((module) => [module.id, module]))

  const oldPaths = Object.assign({}, ...all.map(({ paths }) => paths))
  const oldFile = (page) => old.find(({ filename }) => oldPaths[page]?.endsWith(filename))
  const pages = [...new Set(all.flatMap((module) => module.pages))].filter((page) => modules.has(page))
  const isFirst = (page) => firstPages.includes(oldFile(page)?.originFilename)
  const first = begin.map((text) => Number(/\d+/.exec(text)[0])).concat(pages.filter(isFirst))
  const { start, shared, later } = share(modules, first, pages)

  // Browsers keep a file by its name, which therefore changes with the files that are named in it.
  const folder = entry.filename.slice(0, entry.filename.lastIndexOf('/') + 1)
  const pathOf = new Map(
    Object.entries(oldPaths).flatMap(([id, path]) => (modules.has(+id) ? [] : [[+id, path]])),
  )
  const hashes = new Map(
    all.map(({ id, factory, needs, pages }) => {
      return [
        id,
        hashOf([factory, id, JSON.stringify(needs), ...pages.map((page) => pathOf.get(page))].join()),
      ]
    }),
  )
  const contentsOfPages = (id) => modules.get(id).pages.flatMap((page) => later.get(page) ?? [])
  const nameOf = (name, ids) => {
    const reached = [...reach(ids, contentsOfPages)].map((id) => hashes.get(id))
    return `${folder}${name}-${hashOf(reached.join())}.js`
  }
  const known = Object.keys(oldPaths).find(oldFile)
  const base = known ? oldPaths[known].slice(0, -oldFile(known).filename.length) : '/'
  for (const [page, ids] of later) {
    const [, name = 'page'] = /([^/]+)-\w+\.js$/.exec(oldFile(page)?.filename ?? '') ?? []
    pathOf.set(page, base + nameOf(name, ids))
  }

  const write = (id) => {
    const { factory, needs, pages } = modules.get(id)
    const paths = Object.fromEntries(
      pages.filter((page) => pathOf.has(page)).map((page) => [page, pathOf.get(page)]),
    )
    const list = pages.length ? { ...needs, paths } : Object.values(needs)
    // In brackets, a function is compiled with its file, beside other work, instead of at its first call.
    return `__d(${shared.has(id) ? factory : `(${factory})`},${id},${JSON.stringify(list)});\n`
  }
  const requires = files
    .filter((file) => file.type === 'js' && !file.metadata.isAsync && !old.includes(file))
    .map(({ filename }) => filename)
  const fileOf = (filename, ids, isAsync) => ({
    ...entry,
    filename,
    metadata: { ...entry.metadata, modulePaths: [], isAsync, requires: [...requires] },
    source: ids.map(write).join(''),
  })

  const length = (ids) => ids.reduce((sum, id) => sum + modules.get(id).factory.length, 0)
  const most = length(start) / startFiles
  const groups = [[]]
  for (const id of start) {
    if (length(groups.at(-1)) > most) groups.push([])
    groups.at(-1).push(id)
  }
  const atOnce = [[...shared], ...groups].filter((ids) => ids.length)
  const startOnes = atOnce.map((ids) => fileOf(nameOf('start', ids), ids, false))
  for (const file of startOnes.slice(shared.size ? 1 : 0)) file.source = whole(file.source)
  const last = startOnes.at(-1)
  // The page (public/index.html) names a file that got lost, and begins anew.
  last.source += `if(!globalThis.lostFile){${begin.join('')}}`
  last.metadata.requires.push(...startOnes.slice(0, -1).map(({ filename }) => filename))
  const laterOnes = [...later].map(([page, ids]) => fileOf(pathOf.get(page).slice(base.length), ids, true))
  return [...files.filter((file) => !old.includes(file)), ...startOnes, ...laterOnes]
}

/** Puts `cut` behind the bundler's own last step. */
function withCutFiles(serialize) {
  const withCut = async (...given) => {
    const bundle = await serialize(...given)
    const files = bundle.artifacts
    const [, , { transformOptions }] = given
    // A formula within a phone's page is a bundle of its own, in one file. Source maps tell of the bundler's files.
    const isCut =
      transformOptions.platform === 'web' &&
      files?.some(({ metadata }) => metadata.requires?.length) &&
      !files.some(({ type }) => type === 'map')
    return isCut ? { ...bundle, artifacts: cut(files) } : bundle
  }
  return Object.assign(withCut, serialize)
}

module.exports = { cut, withCutFiles }
