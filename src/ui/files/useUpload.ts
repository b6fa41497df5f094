import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useRef, useState } from 'react'
import { asFailure, failureText, unsent } from '@/core/services/failure'
import { failuresSoFar, forgetFailures, showFailure, showUnsent } from '@/core/common/toast'
import { making, type Making } from '@/core/services/maker'
import { upload, type UploadOptions } from '@/core/services/upload'
import { isSignedIn, sessionNumber } from '@/core/user/session'
import type { FormField } from '@/platform/form/types'
import type { ApiErrorRecord } from '@/records/common'

const cancelled = Symbol('cancelled')

export interface Uploading {
  /** Aborted when the user cancels: for what is prepared before a file is sent. */
  signal: AbortSignal
  /**
   * Sends one form. `record` is what the form stands for: once the server has stored it, another try gets the same
   * reply without sending it again.
   */
  send<R>(
    url: string,
    fields: readonly FormField[],
    options?: Pick<UploadOptions, 'method'> & { record?: object },
  ): Promise<R>
  /** The same for a form that makes a record, and must not make it twice: `useMaker` sends it. */
  make<R>(url: string, fields: readonly FormField[]): Making<R>
}

/**
 * Uploads for a form: `await upload.run(async ({ send }) => send(url, fields))`. Busy from the start of the
 * preparation to the last reply, also while its window is hidden; it goes on when the page is left. Resolves with
 * undefined when the user cancelled, and when it failed, which it says itself: `failed` chooses the words, an empty
 * text says nothing. Whoever has gone to another page also reads `what` was not sent.
 */
export function useUpload(
  what: string,
  failed: (error: ApiErrorRecord) => string = (error) => failureText(error),
) {
  const page = use(NavigationContext)
  const [running, setRunning] = useState(false)
  const [percent, setPercent] = useState(0)
  const stop = useRef<AbortController>(undefined)
  const stored = useRef(new WeakMap<object, unknown>())
  const open = useRef(true)
  useEffect(() => {
    open.current = true
    return () => void (open.current = false)
  }, [])

  /** `forms`: how many forms the job sends, for one percentage over all of them. */
  async function run<T>(job: (uploading: Uploading) => Promise<T>, forms = 1): Promise<T | undefined> {
    if (stop.current) return undefined
    const { signal } = (stop.current = new AbortController())
    const session = sessionNumber
    const failures = failuresSoFar()
    let done = 0
    const show = (part: number) => setPercent(Math.min(100, Math.round((done * 100 + part) / forms)))
    async function send<R>(...[url, fields, options = {}]: Parameters<Uploading['send']>): Promise<R> {
      const { record = {}, method } = options
      if (signal.aborted) throw cancelled
      if (!stored.current.has(record)) {
        const reply = await upload<R>(url, fields, { method, signal, onProgress: show })
        if (reply === undefined) throw cancelled
        stored.current.set(record, reply)
      }
      done++
      return stored.current.get(record) as R
    }
    const make = <R>(...form: [url: string, fields: readonly FormField[]]) =>
      making(() => send<R>(...form), form)
    show(0)
    setRunning(true)
    try {
      const result = await job({ signal, send, make })
      forgetFailures(failures)
      return result
    } catch (error) {
      const failure = asFailure(error)
      const isOver = signal.aborted || (session !== sessionNumber && isSignedIn())
      const isSilent = isOver || error === cancelled || error === unsent
      const text = isSilent ? '' : failure.isOwn ? failure.message : failed(failure)
      if (!text) return undefined
      if (open.current && page?.isFocused() !== false) showFailure(text)
      else showUnsent(what, text)
      return undefined
    } finally {
      stop.current = undefined
      setRunning(false)
    }
  }
  // Once all is sent, the server takes it, whatever is said here.
  const cancel = percent < 100 ? () => stop.current?.abort() : undefined
  return { running, percent, run, cancel }
}
