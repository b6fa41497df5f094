/*
 * Draws the bar with the "All" checkbox, a short instruction and a button that opens the search.
 * Everything it shows about the students comes from the object that useStudents returns, and a
 * press on "All" goes back there through toggleAll. The bar itself keeps no state.
 */
import { StyleSheet, Text, View } from 'react-native'
import { CheckBox } from '@/ui/CheckBox'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import type { Students } from './useStudents'

interface Props {
  students: Students
  onSearch(): void
}

/** Stands above the students of a class, each of whom is ticked as present. */
export function StudentsHead({ students, onSearch }: Props) {
  // An empty list counts as complete, so isAll is true even before the students are loaded. The
  // box is therefore disabled until load.data is there: a press would otherwise turn everybody
  // absent unseen. Later, a press clears all ticks if nobody is absent, and otherwise ticks
  // everybody, also after a single exception.
  const { load, selection, toggleAll } = students
  return (
    <View style={styles.head}>
      <Touchable
        style={styles.all}
        onPress={toggleAll}
        disabled={!load.data}
        accessibilityRole="checkbox"
        accessibilityLabel="All"
        accessibilityState={{ checked: selection.isAll, disabled: !load.data }}
      >
        <CheckBox checked={selection.isAll} disabled={!load.data} />
        <Text style={text.note}>All</Text>
      </Touchable>
      <View style={styles.title}>
        <Text style={text.strong}>Select Students</Text>
        <Text style={text.note}>Select the students who have attended your class</Text>
      </View>
      {!!load.data?.length && (
        <Touchable style={styles.search} onPress={onSearch} accessibilityLabel="Search Students">
          <Icon name="search" color={colors.accent} />
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  head: {
    // From edge to edge of the page.
    marginHorizontal: -space.l,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    backgroundColor: colors.ground,
  },
  all: { alignItems: 'center', minWidth: touch, minHeight: touch, marginLeft: -10, justifyContent: 'center' },
  title: { flex: 1 },
  search: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
