/*
 * Draws the frame that sheets such as the picker's put their contents in: a heading row above, the
 * children below, and padding that keeps both clear of the screen's edges. It holds no state;
 * closing is left to `onClose`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View, type ViewProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, radius, space, text, touch } from './design'
import { Icon } from './Icon'
import { Touchable } from './Touchable'

interface Props extends ViewProps {
  title?: string
  /**
   * Without it there is no close icon at all.
   */
  onClose?: () => void
  /**
   * Greys the close icon and blocks its press; the contents aren't affected.
   */
  busy?: boolean
  children?: ReactNode
}

/** The white box of a sheet, with its heading and the icon that closes it. */
export function SheetFrame({ title, onClose, busy, style, children, ...rest }: Props) {
  // These paddings stand before the caller's `style`, so a caller that sets the same paddings
  // replaces the insets.
  const { left, right, bottom } = useSafeAreaInsets()
  return (
    <View
      {...rest}
      style={[styles.frame, { paddingLeft: left, paddingRight: right, paddingBottom: bottom }, style]}
    >
      <View style={styles.head}>
        <Text style={[text.heading, styles.title]} accessibilityRole="header">
          {title}
        </Text>
        {onClose && (
          <Touchable style={styles.close} onPress={onClose} disabled={busy} accessibilityLabel="Close">
            <Icon name="close" size={24} color={busy ? colors.edge : colors.soft} />
          </Touchable>
        )}
      </View>
      {children}
    </View>
  )
}

/**
 * `flexShrink` lets the frame give way to a height limit, and `overflow` clips the children to the
 * round corners.
 */
const styles = StyleSheet.create({
  frame: {
    flexShrink: 1,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingVertical: 6,
    paddingLeft: space.l,
    paddingRight: space.s,
  },
  title: { flex: 1, fontWeight: 'bold' },
  close: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
