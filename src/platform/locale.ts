/** Browsers still call some zones by names of former days. */
const newNames: Record<string, string> = {
  'Asia/Calcutta': 'Asia/Kolkata',
  'Asia/Katmandu': 'Asia/Kathmandu',
  'Asia/Rangoon': 'Asia/Yangon',
  'Asia/Saigon': 'Asia/Ho_Chi_Minh',
}

let known = 'UTC'
let lookedUp = -Infinity

/** The device's time zone as an IANA name; every request names it, and looking it up takes longer than sending. */
export function timeZone(): string {
  const now = performance.now()
  if (now - lookedUp > 10_000) {
    const zone = Intl.DateTimeFormat().resolvedOptions().timeZone || 'UTC'
    known = newNames[zone] ?? zone
    lookedUp = now
  }
  return known
}
