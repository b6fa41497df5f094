import { useState } from 'react'
import { serverTime } from '@/core/common/times'
import { maker } from '@/core/services/maker'
import type { Id } from '@/records/common'

/** The device's clock may be so many milliseconds ahead of the services'. */
const ahead = 5 * 60_000

/** What forms have made already: whoever makes another that looks the same wants both. */
const known = new Set<string>()

interface Made {
  id?: Id
  time?: string
}

/**
 * For a form that makes a record: one whose answer got lost isn't made again. `find` chooses it among the newest,
 * of which it gets only those that are no older than the form.
 */
export function useMaker() {
  const [{ once, since }] = useState(() => ({ once: maker(), since: Date.now() - ahead }))
  const isNew = ({ id, time }: Made) => !known.has(String(id)) && (serverTime(time)?.getTime() ?? 0) >= since
  return async <T extends Made | Made[], R extends Made>(
    make: () => Promise<T>,
    newest: () => Promise<{ body: R[] }>,
    find: (made: R[]) => T | undefined,
  ): Promise<T> => {
    const made = await once(make, async () => find((await newest()).body.filter(isNew)))
    for (const { id } of [made ?? []].flat() as Made[]) known.add(String(id))
    return made
  }
}
