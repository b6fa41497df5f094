'use dom'

import { convertLatexToMarkup, MathfieldElement } from 'mathlive'
import { createElement, useEffect, useMemo, useRef, type CSSProperties } from 'react'
import { addFonts } from '@/platform/mathEditor/fonts'
import { spokenFormula } from './spokenFormula'
import { typeset } from './typeset'

// The fonts are part of the build.
MathfieldElement.fontsDirectory = null

export interface TextPiece {
  text: string
  /** A formula's text is its TeX. */
  kind?: 'link' | 'formula'
}

interface Props {
  pieces: readonly TextPiece[]
  size: number
  lineHeight: number
  color: string
  linkColor: string
  onLink(link: string): Promise<void>
  /** For the web view on phones. */
  dom?: object
}

const onlyHeard: CSSProperties = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  clipPath: 'inset(50%)',
  whiteSpace: 'nowrap',
}

/** In em. */
const fullSize = 1.1
/** Smaller than this part of it, nobody can read it. */
const smallest = 0.5

/** A formula isn't broken into lines: one that is too wide is drawn smaller, and scrolls when that isn't enough. */
function fit(formula: HTMLElement, width: number) {
  const { style } = formula
  let scale = 1
  style.fontSize = `${fullSize}em`
  style.display = 'inline-block'
  style.overflow = 'visible'
  // Its smallest letters don't shrink with the others, so that one step may fall short.
  for (let step = 0; step < 3 && formula.scrollWidth > width && scale > smallest; step++) {
    scale = Math.max(smallest, (scale * (width - 1)) / formula.scrollWidth)
    style.fontSize = `${fullSize * scale}em`
  }
  if (formula.scrollWidth <= width) return
  style.display = 'block'
  style.overflow = 'auto hidden'
}

function Formula({ tex }: { tex: string }) {
  const drawn = useMemo(() => typeset(tex, (prepared) => convertLatexToMarkup(prepared) && prepared), [tex])
  if (!drawn) return `$${tex}$`
  const style = { display: 'inline-block', padding: '2px 0', fontSize: `${fullSize}em` }
  return (
    <span>
      <span aria-hidden>{createElement('math-span', { style }, drawn)}</span>
      <span style={onlyHeard}>{spokenFormula(tex)}</span>
    </span>
  )
}

/** A text with typeset formulas in its lines; on phones a page of its own, shown in a web view. */
export default function FormulaText({ pieces, size, lineHeight, color, linkColor, onLink }: Props) {
  useEffect(addFonts, [])
  const box = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const formulas = [...box.current!.querySelectorAll<HTMLElement>('math-span')]
    // They take their size when they are typeset, and another one with the fonts.
    const fitAll = () => {
      const width = box.current?.clientWidth
      if (width) formulas.forEach((formula) => fit(formula, width))
    }
    // Sizes that change while sizes are told would count as an error.
    const observer = new ResizeObserver(() => requestAnimationFrame(fitAll))
    for (const one of [box.current!, ...formulas]) observer.observe(one)
    return () => observer.disconnect()
  }, [pieces])
  return (
    <div
      ref={box}
      style={{
        font: `400 ${size / 16}rem/${lineHeight / size} -apple-system, BlinkMacSystemFont, 'Segoe UI', Roboto, Helvetica, Arial, sans-serif`,
        color,
        whiteSpace: 'pre-wrap',
        overflowWrap: 'anywhere',
      }}
    >
      {pieces.map(({ text, kind }, at) =>
        kind === 'formula' ? (
          // The element reads its text once.
          <Formula key={`${at} ${text}`} tex={text} />
        ) : kind === 'link' ? (
          <a
            key={at}
            href={text}
            style={{ color: linkColor, fontWeight: 500, textDecoration: 'none' }}
            onClick={(event) => {
              event.preventDefault()
              void onLink(text)
            }}
          >
            {text}
          </a>
        ) : (
          text
        ),
      )}
    </div>
  )
}
