import type { Call } from '../kernel/call'

/** The moment at which an access ends: the end of the chosen day, or now. */
export const accessEnd = (call: Call) => {
  const day = call.note('archiveTime')
  return day ? `${day}T18:29:59.999` : call.world.time()
}
