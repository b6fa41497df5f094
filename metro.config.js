const { getDefaultConfig } = require('expo/metro-config')
const { withCutFiles } = require('./tools/chunks')
const { withCutFonts } = require('./tools/glyphs')
// Not in app.config.js, which is read before a build knows whom it is for.
require('./tools/customers')

// On Android, Expo's own `fetch` takes an answer that breaks off for a whole one.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1'

const config = getDefaultConfig(__dirname)
// All checkouts share Metro's cache, which keeps the EXPO_PUBLIC_ values and the folder it was built with.
config.cacheVersion = JSON.stringify([
  __dirname,
  ...Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
])
// The formula editor's fonts, and the decoders of scanned PDFs.
config.resolver.assetExts.push('woff2', 'wasm')
// The editor's package doesn't list all of that among its exports, which Metro would warn about file by file.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    /^mathlive(?!\/ssr)/.test(name) ? { ...context, unstable_enablePackageExports: false } : context,
    name,
    platform,
  )
config.serializer.customSerializer = withCutFiles(config.serializer.customSerializer)
// While developing, any glyph can be tried.
module.exports = process.env.NODE_ENV === 'production' ? withCutFonts(config) : config
