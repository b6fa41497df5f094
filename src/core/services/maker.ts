import { sameId } from '@/core/common/ids'
import { auth, sessionNumber } from '@/core/user/session'
import type { Id } from '@/records/common'
import { asFailure, isOffline, isRefusal } from './failure'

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
export type Search<T, R extends Made> = {
  list(): Promise<readonly R[] | { body: readonly R[] }>
  /** Chooses it among those that the list didn't hold before. */
  find(made: R[]): T | undefined
} & (
  | {
      /** The form has changed since a lost try: deletes what that has made, and another is made. */
      remove(there: T): Promise<unknown>
    }
  | {
      /**
       * The form has changed since a lost try: brings what that has made to what stands there now. With nothing left
       * to bring, another is made.
       */
      change(there: T): Promise<T | undefined>
    }
  // The services can do neither.
  | { remove: null }
)

interface Try {
  /** Unknown while a change of what it has made got no answer. */
  content?: string
  /** What it has made. */
  find(): Promise<unknown>
}

/** So much earlier than the record is the list asked for: its answer may come later, and holds nobody up. */
const headStart = 1000

export type Maker = ReturnType<typeof maker>

/**
 * Makes records for a form that stays open when it fails. A record may be there all the same: it is looked for at once,
 * and before the next try.
 */
export function maker() {
  let last: Try | undefined

  /** Turns what an earlier try has made into what is wanted now; with nothing there, it is still to be made. */
  async function settle<T, R extends Made>({ content, find }: Try, wanted: string, search: Search<T, R>) {
    const there = (await find()) as T | undefined
    if (!there || content === wanted) return there
    last = { find: async () => there }
    if ('change' in search) return search.change(there)
    await search.remove?.(there)
    return undefined
  }

  return async <T, R extends Made>(
    wanted: Making<T>,
    search: Search<NonNullable<NoInfer<T>>, R>,
  ): Promise<T> => {
    const session = sessionNumber
    const stay = () => {
      if (session !== sessionNumber) throw {}
    }
    const settled = last && (await settle(last, wanted.content, search))
    stay()
    last = undefined
    if (settled) return settled

    const rows = async () => {
      const reply = await search.list()
      return 'body' in reply ? reply.body : reply
    }
    /** Those that the list held before. Nobody's clock tells as surely what is new. */
    const before = rows().then(
      (list) => new Set(list.map(({ id }) => String(id))),
      (error: unknown) => {
        // A list that can't be read keeps nobody from adding to it; without a network nothing is sent.
        if (isOffline(error)) throw error
        return undefined
      },
    )
    const find = async () => {
      const known = await before.catch(() => undefined)
      if (!known) return undefined
      const now = await rows().catch((error: unknown) => {
        if (!isRefusal(error)) throw error
        return []
      })
      return search.find(now.filter((one) => !known.has(String(one.id)) && mayBeOwn(one)))
    }
    const run = async () => {
      let timer: ReturnType<typeof setTimeout> | undefined
      const late = new Promise((resolve) => (timer = setTimeout(resolve, headStart)))
      await Promise.race([before, late]).finally(() => clearTimeout(timer))
      stay()
      return wanted[send]()
    }
    const reply = run()
    last = { content: wanted.content, find: () => reply.catch(find) }
    try {
      const made = await reply
      last = undefined
      return made
    } catch (error) {
      const { status, message } = asFailure(error)
      // Nobody waits for it any more.
      if (session !== sessionNumber || (!status && !message)) throw error
      // Browsers send by themselves what got no answer, and a service may refuse it the second time.
      const there = await find().catch(() => undefined)
      if (there || isRefusal(error)) last = undefined
      if (there) return there
      throw error
    }
  }
}
