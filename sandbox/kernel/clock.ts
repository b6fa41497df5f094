export const minute = 60_000
export const hour = 60 * minute
export const day = 24 * hour

/** The services write times in UTC and leave the zone out. */
export const stamp = (time: number) => new Date(time).toISOString().slice(0, -1)

/**
 * Reads a time that the app sent: "2026-03-01", "2026-03-01T10:30" or longer. It means the wall clock of the
 * device, whose zone stands in the header `Timezone`, also where a "Z" follows; only a time with milliseconds is
 * a moment in UTC.
 */
export function fromDevice(text: string, timeZone = 'UTC'): Date {
  if (/\.\d+Z$/.test(text)) return new Date(text)
  const [date, time = '00:00'] = text.replace(/Z$/, '').split('T')
  const asUtc = Date.parse(`${date}T${time}Z`)
  if (Number.isNaN(asUtc)) return new Date(asUtc)
  const shown = new Date(asUtc).toLocaleString('sv-SE', { timeZone })
  return new Date(2 * asUtc - Date.parse(`${shown.replace(' ', 'T')}Z`))
}
