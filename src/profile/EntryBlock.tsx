/*
 * Draws a card of rows for lists on a profile. `EntryBlock` takes any children, gives each its own
 * wrapper and parts them with hairlines, while `EntryRow` is the ready-made row with a text part
 * and an optional button at its end. Neither holds state: what a press does comes wholly from the
 * caller.
 */
import { Children, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

/** A white block of rows with a heading; nothing without contents. */
export function EntryBlock({ title, children }: { title?: string; children: ReactNode }) {
  // `toArray` drops null, undefined and booleans, so a child written as `condition && <EntryRow
  // />` leaves no empty wrapper and no stray line. A fragment isn't unpacked: it counts as one
  // row.
  const rows = Children.toArray(children)
  // Without this a block whose children are all switched off would still show its heading.
  if (!rows.length) return null
  // The line is the top border of each row but the first, so three rows have two lines.
  return (
    <View>
      {!!title && <Text style={styles.title}>{title}</Text>}
      <View style={styles.block}>
        {rows.map((row, at) => (
          <View key={at} style={at > 0 && styles.divided}>
            {row}
          </View>
        ))}
      </View>
    </View>
  )
}

interface RowProps {
  title: string
  subtitle?: string
  /** How many the subtitle may take. */
  lines?: number
  /**
   * Without it the text part is disabled and is announced as text; the button of `action` still
   * works.
   */
  onPress?(): void
  /** The button at the row's end. */
  action?: { icon: IconName; label: string; danger?: boolean; onPress(): void }
}

/**
 * `lines` caps the title, one line by default; the subtitle keeps to one line.
 */
export function EntryRow({ title, subtitle, lines = 1, onPress, action }: RowProps) {
  // The two touchables stand side by side, not one within the other, so a press on the button
  // doesn't also run `onPress`.
  return (
    <View style={styles.row}>
      <Touchable
        style={styles.main}
        pressed="shade"
        onPress={onPress}
        disabled={!onPress}
        accessibilityRole={onPress ? 'button' : 'text'}
      >
        <Text style={text.body} numberOfLines={lines}>
          {title}
        </Text>
        {!!subtitle && (
          <Text style={text.small} numberOfLines={1}>
            {subtitle}
          </Text>
        )}
      </Touchable>
      {action && (
        <Touchable style={styles.action} onPress={action.onPress} accessibilityLabel={action.label}>
          <Icon name={action.icon} color={action.danger ? colors.danger : colors.accent} />
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  title: { ...text.heading, paddingBottom: space.s },
  block: { overflow: 'hidden', borderRadius: radius.m, backgroundColor: colors.surface, ...shadow.card },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center' },
  main: {
    flex: 1,
    justifyContent: 'center',
    gap: 2,
    minHeight: 56,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  action: { width: touch + 8, height: touch, alignItems: 'center', justifyContent: 'center' },
})
