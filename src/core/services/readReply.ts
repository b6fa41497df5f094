/**
 * Reads what the services send. They write null where a record lacks something, for which the app's records have no
 * value at all; the key stays, so that a newer record still clears what an older one held.
 */
export function readReply(text: string) {
  const reply = JSON.parse(text)
  clear(reply)
  return reply
}

function clear(value: unknown) {
  if (typeof value !== 'object' || value === null) return
  const record = value as Record<string, unknown>
  for (const key of Object.keys(record)) {
    if (record[key] === null && !Array.isArray(value)) record[key] = undefined
    else clear(record[key])
  }
}
