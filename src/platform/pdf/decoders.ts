/*
 * Loads the decoders that are bundled as assets and returns their bytes by file name. An unlisted
 * name fails before anything is fetched.
 */
import { Asset } from 'expo-asset'
import { arriving } from '@/platform/arriving'

const files: Record<string, number> = {
  'jbig2.wasm': require('pdfjs-dist/wasm/jbig2.wasm'),
  'openjpeg.wasm': require('pdfjs-dist/wasm/openjpeg.wasm'),
}

export async function readDecoder(name: string): Promise<Uint8Array> {
  const file = files[name]
  if (!file) throw new Error(`No decoder ${name}`)
  const response = await arriving(async () => {
    const reply = await fetch(Asset.fromModule(file).uri)
    // fetch resolves even with a status of 404; thrown in here, the error reaches arriving.
    if (!reply.ok) throw new Error(`Status ${reply.status}`)
    return reply
  })
  return new Uint8Array(await response.arrayBuffer())
}
