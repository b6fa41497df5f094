// The decoders ask for their own address, which a bundled worker has to tell them.
Object.assign(globalThis, { __ExpoImportMetaRegistry: { url: self.location.href } })
require('pdfjs-dist/legacy/build/pdf.worker.mjs')
