/*
 * Pins the exact text of a rule: lengths get px, opacity and scales stay bare, strings pass
 * unchanged and transforms keep their order.
 */
import { keyframesRule } from './keyframes'

test('keyframes in the words of a browser', () => {
  const frames = {
    '0%': { opacity: 0.5, transform: [{ translateX: -20 }, { scaleY: 1.2 }] },
    '100%': { opacity: 1, marginTop: 4, transform: [{ translateX: '100%' }] },
  }
  expect(keyframesRule('m1', frames)).toBe(
    '@keyframes m1{0%{opacity:0.5;transform:translateX(-20px) scaleY(1.2)}' +
      '100%{opacity:1;margin-top:4px;transform:translateX(100%)}}',
  )
})
