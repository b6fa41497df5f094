import * as pdfjs from 'pdfjs-dist/legacy/build/pdf.mjs'

interface Options {
  url: string
  password: string
  onProgress(part: number): void
}

/** Scanned pages need decoders of their own, which are fetched when the first one is met. */
class WasmFactory {
  fetch = ({ filename }: { filename: string }) =>
    import('./decoders').then(({ readDecoder }) => readDecoder(filename))
}

/** Starts loading a document; destroy the task to free it. */
export function openPdf({ url, password, onProgress }: Options): pdfjs.PDFDocumentLoadingTask {
  pdfjs.GlobalWorkerOptions.workerPort ??= new Worker(new URL('./pdfWorker', window.location.href))
  const task = pdfjs.getDocument({
    url,
    password,
    isEvalSupported: false,
    useWorkerFetch: false,
    WasmFactory,
  })
  task.onProgress = ({ loaded, total }: { loaded: number; total: number }) =>
    onProgress(total > 0 ? Math.min(loaded / total, 1) : 0)
  return task
}
