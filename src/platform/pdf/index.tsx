import { useImperativeHandle, useRef, useState } from 'react'
import { View } from 'react-native'
import Pdf, { type PdfRef } from 'react-native-pdf'
import type { PdfProps } from './types'

/** Draws a PDF, its pages one below the other. */
export function PdfDocument({ ref, uri, scale, password, onePage, ...tell }: PdfProps) {
  const pdf = useRef<PdfRef>(null)
  const [isFresh, setFresh] = useState(false)
  useImperativeHandle(ref, () => ({ setPage: (page) => pdf.current?.setPage(page) }))

  // With another scale, an iPhone opens the document anew, at the page that it is given then.
  const [inView, setInView] = useState(1)
  const [opened, setOpened] = useState({ scale, page: 1 })
  if (opened.scale !== scale) setOpened({ scale, page: inView })
  const onPage = (page: number) => {
    setInView(page)
    tell.onPage(page)
  }

  const onError = ({ message }: { message?: string }) => {
    if (message?.includes('Password required or incorrect password')) tell.onError('password')
    // The copy kept from an earlier visit may be damaged: it is fetched anew, once.
    else if (!isFresh && /^https?:/i.test(uri)) setFresh(true)
    else tell.onError('unreadable')
  }
  return (
    <Pdf
      key={String(isFresh)}
      ref={pdf}
      source={{ uri, cache: !isFresh }}
      style={{ flex: 1, backgroundColor: '#f5f5f5', pointerEvents: onePage ? 'none' : 'auto' }}
      scale={scale}
      page={opened.page}
      password={password}
      enablePaging={onePage}
      trustAllCerts={false}
      renderActivityIndicator={() => <View />}
      onLoadProgress={(part) => tell.onProgress(Number.isFinite(part) ? part : 0)}
      onLoadComplete={tell.onLoad}
      onPageChanged={onPage}
      onPressLink={tell.onLink}
      onError={onError}
    />
  )
}
