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
const { now, parse } = Date
Date.parse = (text) => (dates.some((one) => one.test(text)) ? parse(text) : NaN)
let slept = 0
/** Only the time of day goes on. */
export const sleep = (ms: number) => void (slept += ms)
Date.now = () => now() + slept
globalThis.Date = new Proxy(Date, {
  construct(date, given, made) {
    const [first = date.now()] = given
    const only = typeof first === 'string' ? date.parse(first) : first
    return Reflect.construct(date, given.length > 1 ? given : [only], made)
  },
})
Date.prototype.constructor = Date

// Dates keep the zone in which the engine began; asked for its name, it tells where the phone is now.
const { resolvedOptions } = Intl.DateTimeFormat.prototype
/** Takes the phone to another zone. */
export const travel = (timeZone: string) =>
  void (Intl.DateTimeFormat.prototype.resolvedOptions = function () {
    return { ...resolvedOptions.call(this), timeZone }
  })
