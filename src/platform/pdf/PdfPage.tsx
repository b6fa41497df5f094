/*
 * Draws one page of a PDF on a canvas and lays its links over it as empty anchors. An observer
 * tells when the page comes near the view; only then is it loaded, once, and drawn at the current
 * zoom. Far away it loses its canvas but keeps its place. A change of its measures is told through
 * onSize, so that the parent can correct its scrolling.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist'

interface Size {
  width: number
  height: number
}
interface Link {
  rect: number[]
  url?: string
  dest?: string | unknown[]
}
interface Props {
  pdf: PDFDocumentProxy
  number: number
  /** The first page's size, until this one's is known. */
  first: Size
  scale: number
  view: Size
  /** The page fills the view, so that only one is seen. */
  whole: boolean
  onLink(address: string): void
  onJump(page: number): void
  /** It has grown or shrunk. */
  onSize(): void
}

/** Larger canvases are refused by phones. */
const maxPixels = 16_000_000

/**
 * A named destination is looked up first. Its first entry refers to the page, whose index counts
 * from 0: index 4 gives page 5. Without a destination the result is undefined.
 */
async function targetOf(pdf: PDFDocumentProxy, dest: string | unknown[]): Promise<number | undefined> {
  const place = typeof dest === 'string' ? await pdf.getDestination(dest) : dest
  const page = place?.[0]
  return page ? (await pdf.getPageIndex(page as never)) + 1 : undefined
}

/** One page, drawn while it is near the window. */
export function PdfPage({ pdf, number, first, scale, view, whole, onLink, onJump, onSize }: Props) {
  const frame = useRef<HTMLDivElement>(null)
  const paper = useRef<HTMLDivElement>(null)
  const [isNear, setNear] = useState(false)
  const [page, setPage] = useState<PDFPageProxy>()
  const [links, setLinks] = useState<Link[]>([])
  const size = page?.getViewport({ scale: 1 }) ?? first
  const fit = view.width / size.width
  // In a view of 400 by 600, a page of 500 by 1000 has a fit of 0.8, but as a whole page it takes
  // 0.6, so that its height fits too.
  const zoom = scale * (whole ? Math.min(fit, view.height / size.height) : fit)
  const width = size.width * zoom
  const height = size.height * zoom

  const resized = useEffectEvent(onSize)
  // A layout effect runs before the browser paints, so the parent can scroll first and the reader
  // sees no jump.
  useLayoutEffect(() => resized(), [width, height])

  useEffect(() => {
    // The parent element is the box that scrolls. The margin makes a page count as near one view's
    // length before it is seen.
    const observer = new IntersectionObserver(([entry]) => setNear(!!entry?.isIntersecting), {
      root: frame.current?.parentElement,
      rootMargin: '100%',
    })
    if (frame.current) observer.observe(frame.current)
    return () => observer.disconnect()
  }, [])

  useEffect(() => {
    if (!isNear || page) return
    const load = async () => {
      const found = await pdf.getPage(number)
      setPage(found)
      const notes = (await found.getAnnotations()) as (Link & { subtype: string })[]
      setLinks(notes.filter((note) => note.subtype === 'Link' && (note.url || note.dest)))
    }
    // The document has gone meanwhile.
    load().catch(() => undefined)
  }, [isNear, page, pdf, number])

  useEffect(() => {
    const box = paper.current
    if (!box || !page) return
    // This lets go of the canvas; the paper has a fixed width and height, so nothing around it
    // moves.
    if (!isNear) return box.replaceChildren()
    const viewport = page.getViewport({ scale: zoom })
    // Keeps the canvas within maxPixels: a viewport of 2000 by 2000 on a screen with ratio 3 gets
    // a factor of 2, which makes 4000 by 4000.
    const sharp = Math.min(window.devicePixelRatio, Math.sqrt(maxPixels / (viewport.width * viewport.height)))
    const canvas = document.createElement('canvas')
    canvas.width = Math.floor(viewport.width * sharp)
    canvas.height = Math.floor(viewport.height * sharp)
    Object.assign(canvas.style, { display: 'block', width: '100%', height: '100%' })
    const task = page.render({ canvas, viewport, transform: [sharp, 0, 0, sharp, 0, 0] })
    // The last drawing stays until the new one is there.
    task.promise.then(
      () => box.replaceChildren(canvas),
      () => undefined,
    )
    // Cancelling rejects the task's promise, which the empty handler above absorbs, so an outdated
    // drawing doesn't replace a newer one.
    return () => task.cancel()
  }, [isNear, page, zoom])

  return (
    <div
      ref={frame}
      style={{
        position: 'relative',
        boxSizing: 'border-box',
        width: Math.max(width, view.width),
        height: whole ? Math.max(height, view.height) : height + 10,
        display: 'flex',
        justifyContent: 'center',
        alignItems: whole ? 'center' : undefined,
      }}
    >
      <div style={{ position: 'relative', width, height, backgroundColor: '#fff' }}>
        <div ref={paper} style={{ width, height }} />
        {page &&
          links.map(({ rect, url, dest }, at) => {
            // A PDF measures upwards from the bottom, so the corners can come out swapped; hence
            // the smaller value and the absolute difference below.
            const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = page
              .getViewport({ scale: zoom })
              .convertToViewportRectangle(rect)
            return (
              <a
                key={at}
                href={url ?? '#'}
                aria-label={url ?? 'Go to the page'}
                style={{
                  position: 'absolute',
                  left: Math.min(x1, x2),
                  top: Math.min(y1, y2),
                  width: Math.abs(x2 - x1),
                  height: Math.abs(y2 - y1),
                }}
                onClick={(event) => {
                  // Otherwise the browser would follow the href by itself, besides the callbacks.
                  event.preventDefault()
                  if (url) onLink(url)
                  else if (dest) void targetOf(pdf, dest).then((target) => target && onJump(target))
                }}
              />
            )
          })}
      </div>
    </div>
  )
}
