import { useEffect, useRef, useState } from 'react'
import { urlInfoApi } from '@/api/account'
import type { UrlInfoRecord } from '@/records/chat'
import { linksIn } from './linksIn'

const settled = 600

export interface LinkPreview {
  /** The address for which the preview was asked. */
  link: string
  urlInfo: UrlInfoRecord
}

/** The preview of a link in a text that is being typed: `onChange` takes each new text. */
export function useLinkPreview() {
  const [shown, setShown] = useState<LinkPreview>()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const now = useRef(shown)
  const examined = useRef(0)
  useEffect(() => () => clearTimeout(timer.current), [])

  const show = (next: LinkPreview | undefined) => setShown((now.current = next))
  const drop = () => {
    examined.current++
    show(undefined)
  }
  function examine(text: string) {
    drop()
    // Only the answers about the newest text count.
    const mine = examined.current
    const answer = (next?: LinkPreview) => mine === examined.current && show(next)
    for (const link of linksIn(text)) {
      urlInfoApi({ url: link }).then(
        (urlInfo) => answer(urlInfo?.title ? { link, urlInfo } : undefined),
        () => answer(),
      )
    }
  }
  function onChange(text: string) {
    // An emptied text starts nothing, and leaves a waiting examination alone.
    if (!text) return
    clearTimeout(timer.current)
    timer.current = setTimeout(() => examine(text), settled)
  }
  /** The preview goes with the text that is being sent: nothing of it may reach the next one. */
  function take(): LinkPreview | undefined {
    clearTimeout(timer.current)
    const taken = now.current
    drop()
    return taken
  }
  return { urlInfo: shown?.urlInfo, onChange, drop, take, show }
}
