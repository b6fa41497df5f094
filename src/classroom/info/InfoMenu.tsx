/*
 * Draws menu entries as rows in one rounded box, with a line between neighbours. Callers may leave
 * false or undefined in the list where an entry does not apply.
 */
import { Fragment } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import type { MenuEntry } from '@/ui/Menu'
import { Touchable } from '@/ui/Touchable'

/** A box of rows that lead to the pages of a classroom or course. */
export function InfoMenu({ entries }: { entries: readonly (MenuEntry | false | undefined)[] }) {
  // Filtering comes before the rows are numbered, so a dropped first entry leaves no line at the
  // top. The text is the key of a row and must be unique in the list.
  const shown = entries.filter((entry) => !!entry)
  return (
    <View style={styles.box}>
      {shown.map((entry, at) => (
        <Fragment key={entry.text}>
          {at > 0 && <View style={styles.line} />}
          <Touchable style={styles.row} pressed="shade" onPress={entry.onPress}>
            {entry.icon && <Icon name={entry.icon} size={22} color={colors.soft} />}
            <Text style={[text.body, styles.label]}>{entry.text}</Text>
            <Icon name="chevron-forward" size={18} color={colors.faint} />
          </Touchable>
        </Fragment>
      ))}
    </View>
  )
}

/**
 * Hiding the overflow cuts the shade of a pressed first or last row to the round corners.
 */
const styles = StyleSheet.create({
  box: { borderRadius: radius.l, backgroundColor: colors.surface, overflow: 'hidden' },
  line: { height: StyleSheet.hairlineWidth, marginLeft: 54, backgroundColor: colors.line },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    minHeight: 52,
    paddingHorizontal: space.l,
  },
  label: { flex: 1 },
})
