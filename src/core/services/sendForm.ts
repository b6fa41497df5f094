import type { HttpMethod } from '@/core/common/enums'
import { networkFailed } from './failure'
import type { ApiErrorRecord } from '@/records/common'

export interface FormOptions {
  /** Per cent of the form that is sent. */
  onProgress?(percent: number): void
  signal?: AbortSignal
}

export interface Reply {
  status: number
  text: string
}

/** A connection may die without a word: while a form is sent, and once its last byte has gone. */
const patience = { moving: 30_000, answer: 60_000 }

/** The one road for forms: `fetch` doesn't tell how much is sent. Rejects when no answer has arrived. */
export const sendForm = (
  url: string,
  method: HttpMethod,
  headers: Record<string, string>,
  form: FormData,
  { onProgress, signal }: FormOptions = {},
) =>
  new Promise<Reply>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open(method, url)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    const abort = () => request.abort()
    let timer = setTimeout(abort, patience.moving)
    request.upload.onprogress = ({ loaded, total }) => {
      clearTimeout(timer)
      timer = setTimeout(abort, loaded < total ? patience.moving : patience.answer)
      onProgress?.(total > 0 ? Math.min(100, Math.round((loaded / total) * 100)) : 0)
    }
    request.onload = () => resolve({ status: request.status, text: request.responseText })
    request.onerror = request.onabort = () => reject({ message: networkFailed } satisfies ApiErrorRecord)
    request.onloadend = () => {
      clearTimeout(timer)
      signal?.removeEventListener('abort', abort)
    }
    signal?.addEventListener('abort', abort)
    request.send(form)
  })
