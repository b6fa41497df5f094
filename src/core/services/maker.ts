import { awakeNow } from '@/core/common/clock'
import { sameId } from '@/core/common/ids'
import { auth, sessionNumber } from '@/core/user/session'
import type { Id } from '@/records/common'
import { asFailure, isOffline, isRefusal, type Failure } from './failure'

const send = Symbol('send')

/** A record that is still to be made. Only a maker can send it, which looks first whether a lost try has made it. */
export interface Making<T> {
  readonly [send]: () => Promise<T>
  /** Tells whether two tries are for the same. */
  readonly content: string
}

export const making = <T>(request: () => Promise<T>, ...content: unknown[]): Making<T> => ({
  [send]: request,
  content: JSON.stringify(content),
})

type Person = { id?: Id } | null
interface Made {
  id?: Id
  /** Its author, whichever name a record has for it. */
  createdUser?: Person
  lastUpdatedUser?: Person
  user?: Person
}

/** A colleague may make something of the same name meanwhile. */
function mayBeOwn({ createdUser, lastUpdatedUser, user }: Made) {
  const author = (createdUser ?? lastUpdatedUser ?? user)?.id
  return author === undefined || sameId(author, auth.id)
}

/** Where a record stands once it is made, and which one it is. */
export interface Search<T, R extends Made> {
  list(): Promise<readonly R[] | { body: readonly R[] }>
  /** Chooses it among those that the list didn't hold before. */
  find(made: R[]): T | undefined
}

/** What became of it isn't known yet. */
interface Try {
  content: string
  find(): Promise<unknown>
}

/** So much earlier than the record is the list asked for: its answer may come later, and holds nobody up. */
const headStart = 1000

/** So long is a record looked for while there is no network: enough to change from one to another. */
const patience = 7000

const savedBefore: Failure = {
  message: 'What you sent before has been saved. Press again to add this, too',
  isOwn: true,
}

export type Maker = ReturnType<typeof maker>

/**
 * Makes records for a form that stays open when it fails. A record may be there all the same: it is looked for at once,
 * and before the next try. It may be in use by then, so it is never changed or deleted: a form that has changed since
 * makes another one. With `tells` its user hears of the first, and presses once more.
 */
export function maker({ tells = false } = {}) {
  let last: Try | undefined

  async function once<T, R extends Made>(
    wanted: Making<T>,
    search: Search<NonNullable<NoInfer<T>>, R>,
  ): Promise<T> {
    const session = sessionNumber
    const stay = () => {
      if (session !== sessionNumber) throw {}
    }
    if (last) {
      const former = last
      const there = (await former.find()) as T | undefined
      stay()
      if (last === former) last = undefined
      if (there && former.content === wanted.content) return there
      if (there && tells) throw savedBefore
    }

    const rows = async () => {
      const reply = await search.list()
      return 'body' in reply ? reply.body : reply
    }
    // A list that can't be read keeps nobody from adding to it; without a network nothing is sent.
    const unlessOffline = (error: unknown) => {
      if (isOffline(error)) throw error
      return undefined
    }
    /** Those that the list held before. Nobody's clock tells as surely what is new. */
    const before = rows().then((list) => new Set(list.map(({ id }) => String(id))), unlessOffline)
    const find = async () => {
      const known = await before.catch(() => undefined)
      const now = known && (await rows().catch(unlessOffline))
      return now && search.find(now.filter((one) => !known.has(String(one.id)) && mayBeOwn(one)))
    }
    /** Asks again each second while there is no network. */
    const look = async () => {
      const end = awakeNow() + patience
      while (session === sessionNumber && awakeNow() < end) {
        try {
          return await find()
        } catch {
          await new Promise((resolve) => setTimeout(resolve, 1000))
        }
      }
      return undefined
    }
    const run = async () => {
      let timer: ReturnType<typeof setTimeout> | undefined
      const late = new Promise((resolve) => (timer = setTimeout(resolve, headStart)))
      await Promise.race([before, late]).finally(() => clearTimeout(timer))
      stay()
      return wanted[send]()
    }
    const reply = run()
    const mine = { content: wanted.content, find: () => reply.catch(find) }
    last = mine
    const end = () => {
      if (last === mine) last = undefined
    }
    try {
      const made = await reply
      end()
      return made
    } catch (error) {
      const { status, message } = asFailure(error)
      // Nobody waits for it any more.
      if (session !== sessionNumber || (!status && !message)) throw error
      // Browsers send by themselves what got no answer, and a service may refuse it the second time.
      const there = await look()
      stay()
      if (there || isRefusal(error)) end()
      if (there) return there
      throw error
    }
  }
  /** For a page that stays when its form is emptied: what comes next is something new. */
  return Object.assign(once, { forget: () => void (last = undefined) })
}
