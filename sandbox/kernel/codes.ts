import { randomInt } from 'node:crypto'
import { refuse } from './refusal'
import { perWorld, type World } from './world'

interface Code {
  to: string
  purpose: string
  code: string
}

/** The codes that would have gone out by mail or SMS. */
export const codes = perWorld((): Code[] => [])

/** "Sends" a one-time password: it is printed, and can be read under /__test/code?to=… */
export function sendCode(world: World, purpose: string, to: string) {
  const code = String(randomInt(100_000, 1_000_000))
  codes(world).push({ to, purpose, code })
  console.log(`[${world.name}] code for ${to} (${purpose}): ${code}`)
}

/** The newest code for this purpose holds, and only once. */
export function checkCode(world: World, purpose: string, to: string, code: string, { keep = false } = {}) {
  const sent = codes(world)
  const newest = sent.findLast((one) => one.to === to && one.purpose === purpose)
  if (!newest || newest.code !== code) refuse(400, 'invalid otp')
  if (!keep) sent.splice(sent.indexOf(newest), 1)
}
