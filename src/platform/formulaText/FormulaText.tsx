'use dom'

import { MathfieldElement } from 'mathlive'
import { createElement, useEffect, useRef, type CSSProperties } from 'react'
import { addFonts } from '@/platform/mathEditor/fonts'
import { spokenFormula } from './spokenFormula'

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

/** Smaller than this part of their size, letters can't be read. */
const smallest = 0.5

/** It can't be broken into lines: one that is wider than the text is drawn smaller, and scrolls if that isn't enough. */
function Formula({ text }: { text: string }) {
  const whole = useRef<HTMLSpanElement>(null)
  const seen = useRef<HTMLSpanElement>(null)
  useEffect(() => {
    const page = whole.current!.parentElement!
    const { style, firstElementChild: formula } = seen.current!
    const fit = () => {
      style.cssText = ''
      const part = page.clientWidth / formula!.scrollWidth
      if (part >= 1) return
      style.fontSize = `${Math.max(part, smallest)}em`
      if (part < smallest) Object.assign(style, { display: 'block', overflow: 'auto hidden' })
    }
    // It takes its place when the typesetter and the fonts are there.
    const observer = new ResizeObserver(() => requestAnimationFrame(fit))
    observer.observe(page)
    observer.observe(formula!)
    return () => observer.disconnect()
  }, [])
  return (
    <span ref={whole}>
      <span ref={seen} aria-hidden>
        {createElement(
          'math-span',
          { style: { display: 'inline-block', width: 'max-content', padding: '2px 0', fontSize: '1.1em' } },
          text,
        )}
      </span>
      <span style={onlyHeard}>{spokenFormula(text)}</span>
    </span>
  )
}

/** A text with typeset formulas in its lines; on phones a page of its own, shown in a web view. */
export default function FormulaText({ pieces, size, lineHeight, color, linkColor, onLink }: Props) {
  useEffect(addFonts, [])
  return (
    <div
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
          <Formula key={`${at} ${text}`} text={text} />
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
