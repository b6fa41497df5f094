import { useEffect, useRef, useState } from 'react'
import { urlInfoApi } from '@/api/account'
import type { UrlInfoRecord } from '@/records/chat'
import { linksIn } from './linksIn'

const settled = 600

/** The preview of a link in a text that is being typed: `onChange` takes each new text. */
export function useLinkPreview() {
  const [shown, setShown] = useState<{ link: string; urlInfo: UrlInfoRecord }>()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const now = useRef(shown)
  useEffect(() => () => clearTimeout(timer.current), [])

  const show = (next: typeof shown) => setShown((now.current = next))
  const drop = () => show(undefined)
  function examine(text: string) {
    const links = linksIn(text)
    if (now.current && links.includes(now.current.link)) return
    drop()
    for (const link of links)
      urlInfoApi({ url: link }).then((urlInfo) => show(urlInfo?.title ? { link, urlInfo } : undefined), drop)
  }
  function onChange(text: string) {
    // An emptied text starts nothing, and leaves a waiting examination alone.
    if (!text) return
    clearTimeout(timer.current)
    timer.current = setTimeout(() => examine(text), settled)
  }
  return { urlInfo: shown?.urlInfo, onChange, drop }
}
