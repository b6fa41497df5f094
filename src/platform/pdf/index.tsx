import { useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import Pdf, { type PdfRef } from 'react-native-pdf'
import type { PdfProps } from './types'

/** Draws a PDF, its pages one below the other. */
export function PdfDocument({ ref, uri, scale, password, onePage, ...tell }: PdfProps) {
  const pdf = useRef<PdfRef>(null)
  useImperativeHandle(ref, () => ({ setPage: (page) => pdf.current?.setPage(page) }))
  return (
    <Pdf
      ref={pdf}
      source={{ uri, cache: true }}
      style={{ flex: 1, backgroundColor: '#f5f5f5', pointerEvents: onePage ? 'none' : 'auto' }}
      scale={scale}
      password={password}
      enablePaging={onePage}
      trustAllCerts={false}
      renderActivityIndicator={() => <View />}
      onLoadProgress={(part) => tell.onProgress(Number.isFinite(part) ? part : 0)}
      onLoadComplete={tell.onLoad}
      onPageChanged={tell.onPage}
      onPressLink={tell.onLink}
      onError={(error) =>
        tell.onError(
          String(error).includes('Password required or incorrect password') ? 'password' : 'unreadable',
        )
      }
    />
  )
}
