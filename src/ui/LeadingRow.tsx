import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

/** "01." for the first row. */
export const placeText = (place: number) => `${String(place + 1).padStart(2, '0')}.`

interface Props {
  /** From 0: the row begins with its number in the list. */
  place?: number
  /** Stands first in a row without a number. */
  picture?: ReactNode
  title?: string
  lines?: number
  onPress(): void
  /** What stands under the title, or in its place. */
  children?: ReactNode
}

/** A row of a list that leads on to a page of its own. */
export const LeadingRow = ({ place, picture, title, lines = 1, onPress, children }: Props) => (
  <Touchable style={styles.row} pressed="shade" onPress={onPress}>
    {place === undefined ? picture : <Text style={styles.number}>{placeText(place)}</Text>}
    <View style={styles.texts}>
      {title !== undefined && (
        <Text style={text.strong} numberOfLines={lines}>
          {title}
        </Text>
      )}
      {children}
    </View>
    <Icon name="chevron-forward" size={20} color={colors.faint} />
  </Touchable>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  number: { ...text.small, minWidth: 28, fontVariant: ['tabular-nums'] },
  texts: { flex: 1, gap: 2 },
})
