/*
 * Draws a pressable row with a title, an optional number before it, an optional note below it and
 * an icon at the end. While `busy` is set, a loader takes the place of the icon.
 */
import { StyleSheet, Text, View } from 'react-native'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, space, text, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  /**
   * Also decides the weight of the title: strong with a number, plain body text without one.
   */
  number?: string
  title?: string
  note?: string
  icon?: IconName
  busy?: boolean
  /**
   * Left out by a row that opens nothing below itself; false is different, and announces something
   * that is closed.
   */
  expanded?: boolean
  onPress(): void
}

/** A line that leads to a course or a classroom, or opens what lies below it. */
export const LinkRow = ({
  number,
  title,
  note,
  icon = 'chevron-forward',
  busy,
  expanded,
  onPress,
}: Props) => (
  <Touchable
    pressed="shade"
    style={styles.row}
    onPress={onPress}
    accessibilityState={{ expanded, busy: !!busy }}
  >
    {!!number && <Text style={text.small}>{number}</Text>}
    <View style={styles.texts}>
      <Text style={number ? text.strong : text.body} numberOfLines={1}>
        {title}
      </Text>
      {!!note && <Text style={text.note}>{note}</Text>}
    </View>
    {busy ? <CircularLoader /> : <Icon name={icon} size={20} color={colors.faint} />}
  </Touchable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touch + 8 },
  texts: { flex: 1 },
})
