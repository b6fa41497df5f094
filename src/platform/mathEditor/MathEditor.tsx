'use dom'

import { MathfieldElement } from 'mathlive'
import { useEffect, useEffectEvent, useRef } from 'react'
import { addFonts } from './fonts'

// The editor is part of the build, and so are its fonts: it fetches nothing by itself.
MathfieldElement.fontsDirectory = null
MathfieldElement.soundsDirectory = null

/** Leaves the field its formula: the keyboard is there by itself, and the menu is for authors of pages. */
const sheet = `
  math-field::part(menu-toggle), math-field::part(virtual-keyboard-toggle) { display: none }
  math-field { width: 100%; border: none; font-size: 28px }
  math-field:focus-within { outline: none }
  .keys { position: relative; flex-shrink: 0; --keyboard-padding-top: 0px }
  .keys .MLK__row svg { margin: 0 !important }
  .keys .MLK__row :is(.action, .shift) { padding-block: 4px }
  .middle { flex: 1; min-height: 0; overflow: auto; padding: 20px }
  .middle p { margin: 0 0 12px; font-size: 16px; color: #1a2329 }
  .frame { box-sizing: border-box; padding: 10px; border-radius: 10px; background: #fff }
  math-field::part(container) { height: 100px; align-items: center }
  @media (max-width: 480px) {
    .keys .MLK__rows .MLK__row .small { font-size: 9px }
  }
  @media (max-height: 480px) {
    .keys { --keycap-height: 30px; --keycap-gap: 4px; --keycap-font-size: 17px; --keyboard-toolbar-font-size: 14px }
    .middle { padding: 6px 20px }
    .middle p { display: none }
    .frame { padding: 2px 10px }
    math-field { font-size: 22px }
    math-field::part(container) { height: 62px }
  }
`

interface Props {
  /** Each new content, as LaTeX. */
  onFormula(latex: string): Promise<void>
  /** For the web view on phones. */
  dom?: { style?: object }
}

/** A field for one formula with a keyboard of symbols; on phones a page of its own, shown in a web view. */
export default function MathEditor({ onFormula }: Props) {
  const frame = useRef<HTMLDivElement>(null)
  const keys = useRef<HTMLDivElement>(null)
  const tell = useEffectEvent(onFormula)
  useEffect(() => {
    addFonts()
    const keyboard = window.mathVirtualKeyboard
    const place = keys.current
    keyboard.container = place
    const resize = () => {
      if (place) place.style.height = `${keyboard.boundingRect.height}px`
    }
    keyboard.addEventListener('geometrychange', resize)
    const field = new MathfieldElement()
    field.id = 'formula'
    field.mathVirtualKeyboardPolicy = 'manual'
    field.addEventListener('input', () => void tell(field.value))
    field.addEventListener('focusin', () => keyboard.show())
    field.addEventListener('focusout', () => keyboard.hide())
    frame.current?.append(field)
    field.focus()
    return () => {
      keyboard.hide()
      keyboard.removeEventListener('geometrychange', resize)
      field.remove()
      keyboard.container = null
    }
  }, [])
  return (
    <div style={page}>
      <style>{sheet}</style>
      <div className="middle">
        <p>Enter the equation here</p>
        <div ref={frame} className="frame" />
      </div>
      <div ref={keys} className="keys" />
    </div>
  )
}

// Fills its web view, or its place in the browser's page.
const page = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  backgroundColor: '#f3f5f7',
  fontFamily: 'system-ui, sans-serif',
} satisfies React.CSSProperties
