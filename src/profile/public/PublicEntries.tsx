/*
 * Draws a read-only page of somebody's entries, whatever their type: the caller supplies the
 * request and two functions that pick the texts of a row. An empty list gives a notice instead of
 * rows.
 */
import { EntryBlock, EntryRow } from '@/profile/EntryBlock'
import { useSession } from '@/core/user/session'
import type { Id } from '@/records/common'
import { useLoad } from '@/ui/data/useLoad'
import { colors } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { hidesDetails } from './hidesDetails'

interface Props<T> {
  title: string
  userId: Id
  load(userId: Id): Promise<T[]>
  /**
   * May be undefined, for instance when an entry has no organization; the row then gets an empty
   * title.
   */
  name(entry: T): string | undefined
  note(entry: T): string | undefined
}

/** Where somebody else has learned or worked. */
export function PublicEntries<T extends { id: Id }>({ title, userId, load, name, note }: Props<T>) {
  // The title is part of the cache key ("Education" gives "publicEducation"), so two pages with
  // different requests must not share a title.
  const entries = useLoad([`public${title}`, userId], () => load(userId))
  const isHidden = useSession(hidesDetails)
  return (
    <Screen title={title} scroll ground={colors.ground}>
      <Loaded load={entries}>
        {(rows) =>
          rows.length ? (
            !isHidden && (
              <EntryBlock>
                {rows.map((entry) => (
                  <EntryRow key={entry.id} title={name(entry) ?? ''} subtitle={note(entry)} />
                ))}
              </EntryBlock>
            )
          ) : (
            <Notice text="Not Provided" />
          )
        }
      </Loaded>
    </Screen>
  )
}
