// Node's engine becomes as poor as that of phones. After an update of React Native, look whether this still holds.
const lacks: [owner: object, names: string][] = [
  [
    globalThis,
    `console crypto structuredClone queueMicrotask URL URLSearchParams TextDecoder FinalizationRegistry
     SharedArrayBuffer Atomics WebAssembly Iterator Float16Array DisposableStack AsyncDisposableStack SuppressedError`,
  ],
  [Object, 'groupBy'],
  [Map, 'groupBy'],
  [Array, 'fromAsync'],
  [Array.prototype, 'toSorted'],
  [Uint8Array, 'fromBase64 fromHex'],
  [Uint8Array.prototype, 'toBase64 toHex setFromBase64 setFromHex'],
  [Object.getPrototypeOf(Uint8Array.prototype), 'toSorted toReversed with'],
  [ArrayBuffer.prototype, 'resize resizable maxByteLength transfer transferToFixedLength detached'],
  [
    Object.getPrototypeOf(Object.getPrototypeOf([].values())),
    'map filter take drop flatMap reduce toArray forEach some every find',
  ],
  [RegExp, 'escape'],
  [Math, 'sumPrecise f16round'],
  [
    Intl,
    'supportedValuesOf PluralRules RelativeTimeFormat ListFormat Locale DisplayNames Segmenter DurationFormat',
  ],
]
for (const [owner, names] of lacks) for (const name of names.split(/\s+/)) Reflect.deleteProperty(owner, name)

/** The texts that are read as a date; browsers take many more. */
const dates = [
  /^[+-]?\d{4,6}(-\d\d?){0,2}([T ]\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?)?$/,
  /^[A-Z][a-z]{2},? ([A-Z][a-z]{2} \d\d|\d\d [A-Z][a-z]{2}) \d{4}( |$)/,
]
const { parse } = Date
Date.parse = (text) => (dates.some((one) => one.test(text)) ? parse(text) : NaN)
globalThis.Date = new Proxy(Date, {
  construct: (date, given, made) =>
    Reflect.construct(
      date,
      given.length === 1 && typeof given[0] === 'string' ? [date.parse(given[0])] : given,
      made,
    ),
})
Date.prototype.constructor = Date
