// Cuts the icon fonts of a build to the glyphs whose names stand in `src`: whole, they weigh more than all its pages.
const { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } = require('node:fs')
const { dirname, join } = require('node:path')
const subsetFont = require('subset-font')

const source = join(__dirname, '../src')
const output = join(__dirname, '../dist/glyphs')
const vendor = join(
  dirname(require.resolve('@expo/vector-icons/package.json')),
  'build/vendor/react-native-vector-icons',
)

function readSource() {
  const files = readdirSync(source, { recursive: true }).filter((name) => /\.tsx?$/.test(name))
  return files.map((name) => readFileSync(join(source, name), 'utf8')).join('\n')
}

/** The builds for phones and browsers run side by side: none reads half a file. */
function write(name, contents) {
  const path = join(output, name)
  if (existsSync(path) && readFileSync(path).equals(Buffer.from(contents))) return path
  writeFileSync(`${path}.${process.pid}`, contents)
  renameSync(`${path}.${process.pid}`, path)
  return path
}

/** For each file of the package, what stands in its place: tables by name, fonts for phones and for browsers. */
async function cutFonts() {
  const text = readSource()
  const words = new Set(text.match(/[\w-]+/g))
  const isUsed = (name) => words.has(name)
  const sets = new Set([...text.matchAll(/@expo\/vector-icons\/(\w+)/g)].map(([, set]) => set))
  const filesOf = (folder, ending) =>
    readdirSync(join(vendor, folder)).filter((name) => sets.has(name.replace(ending, '')))

  mkdirSync(output, { recursive: true })
  const cut = new Map()
  const codes = {}
  for (const name of filesOf('glyphmaps', /(Free)?(_meta)?\.json$/)) {
    const path = join(vendor, 'glyphmaps', name)
    const table = JSON.parse(readFileSync(path, 'utf8'))
    const isByStyle = name.endsWith('_meta.json')
    const entries = Object.entries(table)
    const kept = isByStyle
      ? entries.map(([style, names]) => [style, names.filter(isUsed)])
      : entries.filter(([glyph]) => isUsed(glyph))
    if (!isByStyle) codes[name.replace(/(Free)?\.json$/, '')] = kept.map(([, code]) => code)
    const file = write(name, JSON.stringify(Object.fromEntries(kept)))
    cut.set(path, { phone: file, web: file })
  }
  for (const name of filesOf('Fonts', /(_\w+)?\.ttf$/)) {
    const path = join(vendor, 'Fonts', name)
    const font = readFileSync(path)
    const glyphs = String.fromCodePoint(...codes[name.replace(/(_\w+)?\.ttf$/, '')])
    const [phone, web] = await Promise.all(
      ['truetype', 'woff2'].map((targetFormat) => subsetFont(font, glyphs, { targetFormat })),
    )
    cut.set(path, { phone: write(name, phone), web: write(name.replace('.ttf', '.woff2'), web) })
  }
  return cut
}

/** Has the bundler read the cut files in place of the package's. */
async function withCutFonts(config) {
  const cut = await cutFonts()
  const resolve = config.resolver.resolveRequest
  const inPlace = (path, platform) => cut.get(path)?.[platform === 'web' ? 'web' : 'phone'] ?? path
  config.resolver.resolveRequest = (context, name, platform) => {
    const found = resolve(context, name, platform)
    if (found.filePath) return { ...found, filePath: inPlace(found.filePath, platform) }
    if (!found.filePaths) return found
    return { ...found, filePaths: found.filePaths.map((path) => inPlace(path, platform)) }
  }
  return config
}

module.exports = { withCutFonts }
