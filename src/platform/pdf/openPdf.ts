import * as pdfjs from 'pdfjs-dist/legacy/build/pdf.mjs'

interface Options {
  url: string
  password: string
  onProgress(part: number): void
}

/** Starts loading a document; destroy the task to free it. */
export function openPdf({ url, password, onProgress }: Options): pdfjs.PDFDocumentLoadingTask {
  pdfjs.GlobalWorkerOptions.workerPort ??= new Worker(
    new URL('pdfjs-dist/legacy/build/pdf.worker.mjs', window.location.href),
  )
  const task = pdfjs.getDocument({ url, password, isEvalSupported: false })
  task.onProgress = ({ loaded, total }: { loaded: number; total: number }) =>
    onProgress(total > 0 ? Math.min(loaded / total, 1) : 0)
  return task
}
