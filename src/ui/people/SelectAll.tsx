import { StyleSheet, Text } from 'react-native'
import type { Id } from '@/records/common'
import { CheckBox } from '@/ui/CheckBox'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import type { PagedListView } from '@/ui/data/usePagedList'
import { colors, space, text, touch } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'
import type { useChosen } from './useChosen'

interface Props<T extends { id: Id }> {
  /** "Students" */
  who: string
  list: PagedListView<T>
  choice: Pick<ReturnType<typeof useChosen<T>>, 'has' | 'add' | 'remove'>
  /** Who of the list can be chosen. */
  fits?(person: T): boolean
  disabled?: boolean
}

const everybody = () => true

/** Takes everybody of a list, also who isn't loaded yet, or lets them all go. */
export function SelectAll<T extends { id: Id }>({
  who,
  list,
  choice: { has, add, remove },
  fits = everybody,
  disabled,
}: Props<T>) {
  const open = list.rows.filter(fits)
  const isAll = open.length > 0 && list.rows.length >= list.count && open.every(has)
  const taking = useAction(() => list.all(), { done: (rows) => add(rows.filter(fits)) })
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
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: touch,
    paddingHorizontal: space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
})
