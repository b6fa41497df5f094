/**
 * Turns keyframes written as style objects into the text of one CSS rule. Each step becomes a
 * block of declarations, in which transform is a row of functions and other names get hyphens.
 */
type Frames = Record<string, object>

const units = (value: unknown) => (typeof value === 'number' ? `${value}px` : String(value))
const cssName = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)
/**
 * Names that begin like this take bare numbers: scaleY 1.2 stays 1.2, while translateX -20 becomes
 * -20px.
 */
const plain = /^(opacity|scale|flex|zIndex)/

const transformed = (steps: object[]) =>
  steps
    .flatMap((step) => Object.entries(step))
    .map(([name, value]) => `${name}(${plain.test(name) ? value : units(value)})`)
    .join(' ')

/** The rule by which a browser knows keyframes that are written as styles. */
export function keyframesRule(name: string, frames: Frames): string {
  const steps = Object.entries(frames).map(([at, style]) => {
    const lines = Object.entries(style).map(([property, value]) =>
      property === 'transform'
        ? `transform:${transformed(value as object[])}`
        : `${cssName(property)}:${plain.test(property) ? value : units(value)}`,
    )
    return `${at}{${lines.join(';')}}`
  })
  return `@keyframes ${name}{${steps.join('')}}`
}
