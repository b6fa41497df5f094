import { useEffect, useState } from 'react'
import { arriving } from '@/platform/arriving'
import { textPieces } from './textPieces'

/** A text as it is read out: its formulas in words, as soon as what puts them so is there. */
export function useSpokenText(text = ''): string {
  const [spoken, setSpoken] = useState({ text, words: text })
  useEffect(() => {
    const pieces = textPieces(text)
    if (!pieces.some(({ kind }) => kind === 'formula')) return
    let isOver = false
    void arriving(() => import('@/platform/formulas')).then(({ spokenFormula }) => {
      if (isOver) return
      const words = pieces.map((piece) => (piece.kind === 'formula' ? spokenFormula(piece.text) : piece.text))
      setSpoken({ text, words: words.join('') })
    })
    return () => {
      isOver = true
    }
  }, [text])
  return spoken.text === text ? spoken.words : text
}
