import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import type { PDFDocumentProxy } from 'pdfjs-dist'
import { openPdf } from './openPdf'
import { pageInView } from './pageInView'
import { PdfPage } from './PdfPage'
import type { PdfProps } from './types'

/** A document with the width and height of its first page, which the others mostly share. */
interface Loaded {
  pdf: PDFDocumentProxy
  first: { width: number; height: number }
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
  const goTo = (next: number) => {
    show(next)
    const target = view.current?.children[next - 1] as HTMLElement | undefined
    if (target) view.current!.scrollTop = target.offsetTop
  }
  useImperativeHandle(ref, () => ({ setPage: goTo }))

  useEffect(() => {
    const observer = new ResizeObserver(([entry]) => {
      if (entry) setSize({ width: entry.contentRect.width, height: entry.contentRect.height })
    })
    if (view.current) observer.observe(view.current)
    return () => observer.disconnect()
  }, [])

  // What is in the middle stays there while the pages grow or shrink.
  const last = useRef({ width: 0, top: 0, left: 0 })
  const width = size.width * scale
  useLayoutEffect(() => {
    const box = view.current
    if (!box || !width) return
    const { top, left, width: before } = last.current
    const by = before ? width / before : 1
    last.current.width = width
    box.scrollTop = (top + box.clientHeight / 2) * by - box.clientHeight / 2
    box.scrollLeft = (left + box.clientWidth / 2) * by - box.clientWidth / 2
  }, [width])
  useLayoutEffect(() => {
    const box = view.current
    const alone = onePage ? (box?.children[page - 1] as HTMLElement | undefined) : undefined
    if (box && alone) box.scrollTop = alone.offsetTop + (alone.offsetHeight - box.clientHeight) / 2
  }, [onePage, page, width])

  const onScroll = () => {
    const box = view.current
    if (!box) return
    const { scrollTop: top, scrollLeft: left, clientHeight: height } = box
    Object.assign(last.current, { top, left })
    const spans = ([...box.children] as HTMLElement[]).map((child) => ({
      top: child.offsetTop,
      height: child.offsetHeight,
    }))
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
          />
        ))}
    </div>
  )
}
