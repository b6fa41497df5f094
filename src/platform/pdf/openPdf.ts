import type { PDFDocumentLoadingTask, PDFDocumentProxy } from 'pdfjs-dist'
import { arriving } from '@/platform/arriving'
import { readBody } from '@/platform/files/readBody'

interface Options {
  url: string
  password: string
  onProgress(part: number): void
}

/** Scanned pages need decoders of their own, which are fetched when the first one is met. */
class WasmFactory {
  fetch = async ({ filename }: { filename: string }) =>
    (await arriving(() => import('./decoders'))).readDecoder(filename)
}

export interface OpenPdf {
  promise: Promise<PDFDocumentProxy>
  close(): void
}

/**
 * Downloads and opens a document. Each has a worker of its own: one that is still closing, or that a broken file
 * keeps busy, doesn't disturb the next.
 */
export function openPdf({ url, password, onProgress }: Options): OpenPdf {
  const port = new Worker(new URL('./pdfWorker', window.location.href))
  const stop = new AbortController()
  let task: PDFDocumentLoadingTask | undefined

  async function load() {
    // Large, and of use only here: it comes with the first document.
    const library = arriving(() => import('pdfjs-dist/legacy/build/pdf.mjs'))
    const reply = await fetch(url, { signal: stop.signal })
    if (!reply.ok) throw new Error(`Status ${reply.status}`)
    const file = await readBody(reply, (received, total) =>
      onProgress(total > 0 ? Math.min(received / total, 1) : 0),
    )
    const data = await file.arrayBuffer()
    const pdfjs = await library
    stop.signal.throwIfAborted()
    const worker = pdfjs.PDFWorker.create({ port })
    task = pdfjs.getDocument({
      data,
      password,
      isEvalSupported: false,
      useWorkerFetch: false,
      WasmFactory,
      worker,
    })
    return task.promise
  }
  // Without its worker a document would never be ready.
  const failed = new Promise<never>((_, reject) => (port.onerror = reject))
  return {
    promise: Promise.race([load(), failed]),
    close() {
      stop.abort()
      task?.destroy().catch(() => undefined)
      setTimeout(() => port.terminate(), 1000)
    },
  }
}
