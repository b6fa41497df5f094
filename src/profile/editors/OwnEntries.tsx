/*
 * Shows the signed-in user's entries of one kind and lets them be added, changed and deleted. The
 * caller supplies the loading, the texts and the calls, and this component holds the list. The
 * list changes in three ways: a reload when the page gets the focus again, an entry that an editor
 * announces through stored, and a deletion that the user has confirmed. The latter two edit the
 * loaded rows through the same change function.
 */
import { View } from 'react-native'
import { useObservable, type Observable } from '@/core/hubs/hub'
import { auth } from '@/core/user/session'
import { EntryBlock, EntryRow } from '@/profile/EntryBlock'
import type { Id } from '@/records/common'
import { AddRow } from '@/ui/AddRow'
import { useAsk, toDelete } from '@/ui/ask'
import { CircularLoader } from '@/ui/CircularLoader'
import { useLoad } from '@/ui/data/useLoad'
import { merged } from '@/ui/data/useMerge'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { colors, space } from '@/ui/design'
import { FailedNotice, Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { removeRow } from '@/profile/removeRow'

interface Props<T> {
  /** "Education", "Work". */
  noun: string
  /**
   * Without it the rows can't be tapped and both the add row and the delete buttons are gone.
   */
  canEdit: boolean
  load(): Promise<T[]>
  /** Brings what the editor has stored. */
  stored(): Observable<T & { isAdded: boolean }>
  title(entry: T): string | undefined
  subtitle(entry: T): string | undefined
  /** By which of the two a deletion names it. */
  nameOf(entry: T): string | undefined
  remove(id: Id): Promise<unknown>
  /**
   * Called without an entry to add one, and with the tapped entry to change it.
   */
  onEdit(entry?: T): void
}

/** Where the signed-in user has learned or worked. */
export function OwnEntries<T extends { id: Id }>(props: Props<T>) {
  const { noun, canEdit, stored, title, subtitle, nameOf, remove, onEdit } = props
  const ask = useAsk()
  // The noun and the user's id are in the key, so education and work, or two accounts, don't share
  // rows.
  const load = useLoad<T[]>([`own${noun}`, auth.id], props.load)
  // Another device may have changed them.
  useReloadOnFocus(load.reload)
  const change = (edit: (rows: readonly T[]) => T[]) => load.change(edit)
  // An added entry that the list doesn't hold goes to its end. A changed one that it doesn't hold
  // is ignored, since its place isn't known.
  useObservable(stored, (entry) =>
    change((rows) => [
      ...merged<T>(rows, entry, false, ({ id }) => id, { unknown: entry.isAdded ? 'end' : 'ignore' }),
    ]),
  )
  // Nothing is removed until the user agrees; the question names the entry by nameOf, or by an
  // empty name if it has none.
  async function askDelete(entry: T) {
    const yes = await ask(toDelete('Delete', `Are you sure you want to delete '${nameOf(entry) ?? ''}'?`))
    if (yes) void removeRow(change, entry, remove, load.reload)
  }
  const entries = load.data ?? []
  // With no rows, a failure shows its notice with a retry. "No Data Found" waits until data is
  // defined, so it doesn't flash up during the first load.
  return (
    <Screen title={noun} scroll ground={colors.ground}>
      <View>
        {canEdit && (
          <AddRow
            verb="Add"
            noun={noun}
            style={{ paddingTop: 0, paddingBottom: space.m }}
            onPress={() => onEdit()}
          />
        )}
        <EntryBlock>
          {entries.map((entry) => (
            <EntryRow
              key={entry.id}
              title={title(entry) ?? ''}
              subtitle={subtitle(entry)}
              onPress={canEdit ? () => onEdit(entry) : undefined}
              action={
                canEdit
                  ? {
                      icon: 'trash',
                      label: `Delete ${nameOf(entry) ?? ''}`,
                      danger: true,
                      onPress: () => void askDelete(entry),
                    }
                  : undefined
              }
            />
          ))}
        </EntryBlock>
      </View>
      {load.loading && <CircularLoader />}
      {!entries.length &&
        (load.failed ? (
          <FailedNotice error={load.failed} retry={load.reload} />
        ) : (
          load.data !== undefined && <Notice text="No Data Found" />
        ))}
    </Screen>
  )
}
