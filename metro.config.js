const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
// Metro's cache keeps the EXPO_PUBLIC_ values it was built with, so other values need another cache.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
)
// The formula editor's fonts, and the decoders of scanned PDFs.
config.resolver.assetExts.push('woff2', 'wasm')
module.exports = config
