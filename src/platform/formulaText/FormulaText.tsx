'use dom'

import { MathfieldElement } from 'mathlive'
import { createElement, useEffect, type CSSProperties } from 'react'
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
  dom?: { matchContents?: boolean; style?: object }
}

const onlyHeard: CSSProperties = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  clipPath: 'inset(50%)',
  whiteSpace: 'nowrap',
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
          <span key={`${at} ${text}`}>
            <span aria-hidden>
              {createElement(
                'math-span',
                { style: { display: 'inline-block', padding: '2px 0', fontSize: '1.1em' } },
                text,
              )}
            </span>
            <span style={onlyHeard}>{spokenFormula(text)}</span>
          </span>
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
