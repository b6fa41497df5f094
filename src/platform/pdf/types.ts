import type { Ref } from 'react'

export interface PdfProps {
  ref?: Ref<PdfHandle>
  /** An address of the web, or of a file of the device. */
  uri: string
  /** From 1, where a page is as wide as the view, to 3. */
  scale: number
  password: string
  /** One page at a time, which takes no touch. */
  onePage: boolean
  /** The part that has been downloaded, from 0 to 1. */
  onProgress(part: number): void
  onLoad(pages: number): void
  onPage(page: number): void
  onLink(address: string): void
  onError(error: 'password' | 'unreadable'): void
}

export interface PdfHandle {
  setPage(page: number): void
}
