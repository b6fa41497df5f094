const secretName =
  /password|otp|token|secret|accountnumber|ifsc|signature|payment_?id|purchase|receipt|^pan$/i
const mask = '***'

/** Replaces, at any depth, the value of each field that names a secret. */
export function maskSecrets(value: unknown): unknown {
  if (typeof FormData !== 'undefined' && value instanceof FormData) return '[form]'
  if (Array.isArray(value)) return value.map(maskSecrets)
  // What writes itself as JSON, such as a date, has no fields to look at.
  if (typeof value !== 'object' || value === null || 'toJSON' in value) return value
  return Object.fromEntries(
    Object.entries(value).map(([key, held]) => [key, secretName.test(key) ? mask : maskSecrets(held)]),
  )
}

/** What kind of values a request held, and how long they were: enough to find a fault, and nothing that people wrote. */
export function outlineOf(value: unknown): unknown {
  if (typeof FormData !== 'undefined' && value instanceof FormData) return '[form]'
  if (Array.isArray(value)) return value.map(outlineOf)
  if (typeof value === 'string') return `text of ${value.length}`
  if (typeof value !== 'object' || value === null) return typeof value
  if ('toJSON' in value) return 'date'
  return Object.fromEntries(
    Object.entries(value).map(([key, held]) => [key, secretName.test(key) ? mask : outlineOf(held)]),
  )
}
