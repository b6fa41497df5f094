import { useEffect, useEffectEvent, useState } from 'react'
import { urlInfoApi } from '@/api/account'
import type { UrlInfoRecord } from '@/records/chat'
import { linksIn } from './linksIn'

const settled = 600

export interface LinkPreview {
  /** The address for which the preview was asked. */
  link: string
  urlInfo: UrlInfoRecord
}

/** What ends a sentence behind a link belongs to the word, but makes no other link of it. */
const bare = (link: string) => link.replace(/[.,;:!?)]+$/, '')

/** The preview of a link in a text that is being typed, while the link stands there. */
export function useLinkPreview(text: string) {
  const [known, setKnown] = useState<readonly LinkPreview[]>([])
  const links = linksIn(text)
  const shown = known.find(({ link }) => links.some((one) => bare(one) === bare(link)))

  const examine = useEffectEvent(() => {
    if (shown) return
    for (const link of links) {
      urlInfoApi({ url: link }).then(
        (urlInfo) => urlInfo?.title && setKnown((others) => [...others, { link, urlInfo }]),
        () => undefined,
      )
    }
  })
  useEffect(() => {
    const timer = setTimeout(examine, settled)
    return () => clearTimeout(timer)
  }, [text])

  return { shown, drop: () => setKnown([]) }
}
