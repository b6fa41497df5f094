/** All stand on one large library. Loaded from here, it stays out of what every page loads. */
export { default as FormulaText } from './formulaText/FormulaText'
export { default as MathEditor } from './mathEditor/MathEditor'
export { spokenFormula } from './formulaText/spokenFormula'
