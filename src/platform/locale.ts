/** Browsers still call some zones by names of former days. */
const newNames: Record<string, string> = {
  'Asia/Calcutta': 'Asia/Kolkata',
  'Asia/Katmandu': 'Asia/Kathmandu',
  'Asia/Rangoon': 'Asia/Yangon',
  'Asia/Saigon': 'Asia/Ho_Chi_Minh',
}

let known = 'UTC'
let first: string | undefined
let lookedUp = -Infinity

/** The device's time zone as an IANA name; every request names it, and looking it up takes longer than sending. */
export function timeZone(): string {
  // Unlike a phone's own clock, the time of day goes on while it sleeps.
  const now = Date.now()
  if (Math.abs(now - lookedUp) > 10_000) {
    const zone = Intl.DateTimeFormat().resolvedOptions().timeZone || 'UTC'
    known = newNames[zone] ?? zone
    first ??= known
    lookedUp = now
  }
  return known
}

/** Whether the device is in another zone than when the app began. */
export const hasNewZone = (): boolean => timeZone() !== first
