/*
 * Draws a pressable tile with a coloured icon above a one-line title, leaving what a press does to
 * the caller.
 */
import { StyleSheet, Text } from 'react-native'
import { colors, radius, shadow, space } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  /**
   * Used twice: 'Module' is shown as '+ Module' and read aloud as 'Add Module'.
   */
  title: string
  icon: IconName
  color: string
  onItemPressed(): void
}

/** Adds something of one kind to a module. */
export const BoxItem = ({ title, icon, color, onItemPressed }: Props) => (
  <Touchable style={styles.box} onPress={onItemPressed} accessibilityLabel={`Add ${title}`}>
    <Icon name={icon} size={30} color={color} />
    <Text style={styles.title} numberOfLines={1}>
      + {title}
    </Text>
  </Touchable>
)

/**
 * Boxes in a row share its width through flex: 1, but none shrinks below 78, so a wrapping parent
 * can break the row instead of squeezing the titles.
 */
const styles = StyleSheet.create({
  box: {
    flex: 1,
    minWidth: 78,
    alignItems: 'center',
    gap: 4,
    paddingVertical: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  title: { fontSize: 11, lineHeight: 16, fontWeight: '600', color: colors.soft },
})
