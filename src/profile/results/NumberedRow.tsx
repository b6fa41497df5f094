/*
 * Draws a pressable row with a two-digit number, a one-line title, optional content below it and a
 * chevron.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

/**
 * The place is turned into a number from 1 and padded to two digits: 0 gives 01., 8 gives 09. and
 * 99 gives 100.
 */
interface Props {
  /** From 0. */
  place: number
  title?: string
  onPress(): void
  children?: ReactNode
}

/** A row that leads on, with its number in the list. */
export const NumberedRow = ({ place, title, onPress, children }: Props) => (
  <Touchable style={styles.row} pressed="shade" onPress={onPress}>
    <Text style={styles.number}>{`${String(place + 1).padStart(2, '0')}.`}</Text>
    <View style={styles.texts}>
      <Text style={text.strong} numberOfLines={1}>
        {title}
      </Text>
      {children}
    </View>
    <Icon name="chevron-forward" size={20} color={colors.faint} />
  </Touchable>
)

/**
 * Digits of equal width and a minimum width for the number keep the titles in line from row to
 * row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  number: { ...text.small, minWidth: 28, fontVariant: ['tabular-nums'] },
  texts: { flex: 1, gap: 2 },
})
