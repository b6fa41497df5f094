/*
 * Draws a bar with a title, an optional note and a button that folds the details in or out. It
 * holds no state: the parent passes isExpanded and gets the wanted value back through
 * onExpandToggled, so nothing changes until the parent renders again. Folded, the title is cut
 * after two lines and the note after one; unfolded, the title runs to its full length and the note
 * goes.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors, column, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  title: string
  /** One line of it shows while the details are folded away. */
  note?: string
  isExpanded: boolean
  /**
   * Gets the state that is wanted next, not the present one: a press while folded passes true.
   */
  onExpandToggled(isExpanded: boolean): void
}

/** Under a player: what plays, and the way to its details. */
export const DetailsHeader = ({ title, note, isExpanded, onExpandToggled }: Props) => (
  <View style={styles.band}>
    <View style={styles.row}>
      <View style={styles.words}>
        <Text style={text.strong} numberOfLines={isExpanded ? undefined : 2} accessibilityRole="header">
          {title}
        </Text>
        {!isExpanded && !!note && (
          <Text style={styles.note} numberOfLines={1}>
            {note}
          </Text>
        )}
      </View>
      <Touchable
        style={styles.button}
        onPress={() => onExpandToggled(!isExpanded)}
        accessibilityLabel={isExpanded ? 'Hide details' : 'Show details'}
        accessibilityState={{ expanded: isExpanded }}
      >
        <Icon name={isExpanded ? 'close' : 'chevron-down'} size={24} color={colors.soft} />
      </Touchable>
    </View>
  </View>
)

const styles = StyleSheet.create({
  band: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
    backgroundColor: colors.surface,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    width: '100%',
    maxWidth: column,
    alignSelf: 'center',
    minHeight: 60,
    paddingLeft: space.l,
    paddingRight: space.s,
    paddingVertical: space.s,
  },
  words: { flex: 1, gap: 2 },
  note: { ...text.note, fontStyle: 'italic' },
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
