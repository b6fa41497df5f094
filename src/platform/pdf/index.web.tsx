import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import type { PDFDocumentProxy } from 'pdfjs-dist'
import { openPdf } from './openPdf'
import { pageInView, placeAt } from './pageInView'
import { PdfPage } from './PdfPage'
import type { PdfProps } from './types'

/** A document with the width and height of its first page, which the others mostly share. */
interface Loaded {
  pdf: PDFDocumentProxy
  first: { width: number; height: number }
}

interface Place {
  page: number
  /** How far down the page, from 0 to 1. */
  part: number
  /** How far across the document lies the middle of the view, from 0 to 1. */
  left: number
  /** Pixels from the top of the view. */
  below: number
}

function useDocument({ uri, password, ...tell }: PdfProps) {
  const [loaded, setLoaded] = useState<Loaded>()
  const onProgress = useEffectEvent(tell.onProgress)
  const onLoad = useEffectEvent(tell.onLoad)
  const onError = useEffectEvent(tell.onError)
  useEffect(() => {
    let open = true
    const task = openPdf({ url: uri, password, onProgress: (part) => open && onProgress(part) })
    const load = async () => {
      const pdf = await task.promise
      const { width, height } = (await pdf.getPage(1)).getViewport({ scale: 1 })
      if (!open) return
      setLoaded({ pdf, first: { width, height } })
      onLoad(pdf.numPages)
    }
    load().catch((error: Error) => {
      if (open) onError(error.name === 'PasswordException' ? 'password' : 'unreadable')
    })
    return () => {
      open = false
      task.close()
    }
  }, [uri, password])
  return loaded
}

/** Draws a PDF, its pages one below the other. */
export function PdfDocument(props: PdfProps) {
  const { ref, scale, onePage, onPage, onLink } = props
  const loaded = useDocument(props)
  const view = useRef<HTMLDivElement>(null)
  const [size, setSize] = useState({ width: 0, height: 0 })
  const [page, setPage] = useState(1)
  const count = loaded?.pdf.numPages ?? 0

  const show = (next: number) => {
    if (next === page) return
    setPage(next)
    onPage(next)
  }
  // What the reader looks at, as a place in a page, stays where it is while pages around it get their size, and while
  // the zoom or the window changes.
  const held = useRef<Place>({ page: 1, part: 0, left: 0.5, below: 0 })
  const set = useRef(0)
  const settle = () => {
    const box = view.current
    if (!box) return
    const { page: at, part, left, below } = held.current
    const target = box.children[at - 1] as HTMLElement | undefined
    if (!target) return
    const middle = onePage && (target.offsetHeight - box.clientHeight) / 2
    box.scrollTop = target.offsetTop + (middle || part * target.offsetHeight - below)
    box.scrollLeft = left * box.scrollWidth - box.clientWidth / 2
    set.current = box.scrollTop
  }
  const goTo = (next: number) => {
    show(next)
    held.current = { ...held.current, page: next, part: 0, below: 0 }
    settle()
  }
  useImperativeHandle(ref, () => ({ setPage: goTo }))

  useEffect(() => {
    const observer = new ResizeObserver(([entry]) => {
      if (entry) setSize({ width: entry.contentRect.width, height: entry.contentRect.height })
    })
    if (view.current) observer.observe(view.current)
    return () => observer.disconnect()
  }, [])

  const onScroll = () => {
    const box = view.current
    // Without its pages, before and after them, there is no place to keep.
    if (!box?.children.length) return
    const { scrollTop: top, scrollLeft, scrollWidth, clientWidth, clientHeight: height } = box
    held.current.left = (scrollLeft + clientWidth / 2) / scrollWidth
    // Only the reader chooses another place.
    if (Math.abs(top - set.current) < 1) return
    const spans = ([...box.children] as HTMLElement[]).map((child) => ({
      top: child.offsetTop,
      height: child.offsetHeight,
    }))
    held.current = { ...held.current, ...placeAt(spans, top + height / 2), below: height / 2 }
    show(pageInView(spans, { top, height }, page))
  }
  return (
    <div
      ref={view}
      onScroll={onScroll}
      style={{
        position: 'relative',
        flex: 1,
        minHeight: 0,
        overflow: onePage ? 'hidden' : 'auto',
        // The browser would move the pages, too.
        overflowAnchor: 'none',
        backgroundColor: '#f5f5f5',
        pointerEvents: onePage ? 'none' : undefined,
      }}
    >
      {loaded &&
        size.width > 0 &&
        Array.from({ length: count }, (_, at) => (
          <PdfPage
            key={at}
            pdf={loaded.pdf}
            number={at + 1}
            first={loaded.first}
            scale={scale}
            view={size}
            whole={onePage}
            onLink={onLink}
            onJump={goTo}
            onSize={settle}
          />
        ))}
    </div>
  )
}
