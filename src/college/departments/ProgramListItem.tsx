/*
 * Draws one program as a pressable row with a coloured bar, the name and the time of creation. The
 * row passes only the program's id on, and the program's page finds the rest.
 */
import { StyleSheet, Text, View } from 'react-native'
import { createdOn } from '@/college/createdOn'
import { letterTile } from '@/core/common/letterTile'
import type { ProgramRecord } from '@/records/college'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'

/** One program in a list; a press opens it. */
export function ProgramListItem({ program }: { program: ProgramRecord }) {
  const moves = useMoves()
  const { id, name, time } = program
  // Undefined when the time yields no date. The second line and the accessibility hint then both
  // drop out, instead of showing a label with nothing behind it.
  const created = createdOn(time)
  return (
    <Touchable
      pressed="shade"
      style={styles.row}
      onPress={() => moves.goTo('ProgramSingleView', { programId: id })}
      accessibilityLabel={name}
      accessibilityHint={created}
    >
      <View style={[styles.bar, { backgroundColor: letterTile(name, time).color }]} />
      <View style={styles.texts}>
        <Text style={text.strong} numberOfLines={1}>
          {name}
        </Text>
        {!!created && (
          <Text style={text.note} numberOfLines={1}>
            {created}
          </Text>
        )}
      </View>
      <Icon name="chevron-forward" size={20} color={colors.faint} />
    </Touchable>
  )
}

/**
 * The row has padding on the right only, so that the bar touches the left edge; stretching gives
 * it the full height of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingRight: space.m, minHeight: 68 },
  bar: { width: 5, alignSelf: 'stretch' },
  texts: { flex: 1, gap: 2 },
})
