import { StyleSheet, Text } from 'react-native'
import type { Id } from '@/records/common'
import { CheckBox } from '@/ui/CheckBox'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import type { PagedListView } from '@/ui/data/usePagedList'
import { colors, inColumn, space, text, touch } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'
import type { useChosen } from './useChosen'

interface Props<T extends { id: Id }> {
  /** "Students" */
  who: string
  list: PagedListView<T>
  choice: Pick<ReturnType<typeof useChosen<T>>, 'chosen' | 'has' | 'add' | 'remove'>
  /** Who of the list can be chosen. */
  fits?(person: T): boolean
  /** Gets all of them at once; otherwise the list is loaded to its end. */
  takeAll?(): Promise<readonly T[] | undefined>
  disabled?: boolean
}

/** Takes everybody of a list, also who isn't loaded yet, or lets them all go. */
export function SelectAll<T extends { id: Id }>({
  who,
  list,
  choice: { chosen, has, add, remove },
  fits,
  takeAll = list.all,
  disabled,
}: Props<T>) {
  // Who was chosen before may not be among the rows loaded so far.
  const open = fits ? list.rows.filter(fits) : chosen
  const isAll = fits ? list.rows.length >= list.count && open.every(has) : chosen.length >= list.count
  const taking = useAction(takeAll, { done: (rows = []) => add(fits ? rows.filter(fits) : rows) })
  return (
    <Touchable
      style={styles.row}
      pressed="shade"
      disabled={disabled || taking.busy}
      onPress={() => (isAll ? remove(...open) : taking.start())}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isAll }}
    >
      <Text style={text.strong}>Select All {who}</Text>
      {taking.busy ? <CircularLoader /> : <CheckBox checked={isAll} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    ...inColumn,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: touch,
    paddingHorizontal: space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
})
