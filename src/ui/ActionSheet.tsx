/*
 * Draws a list of choices as a sheet that rises from the bottom, by nesting a scrolling column of
 * rows in `SheetFrame` and that in `BottomSheet`. It holds no state: the owner passes `visible` in
 * and gets `onRequestClose` or a row's own `onPress` back. Pressing a row doesn't call
 * `onRequestClose`, so a handler that should end the menu has to hide it itself.
 */
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { variables } from '@/core/common/theme'
import { presenter } from '@/images'
import { os } from '@/platform/os'
import { BottomSheet } from './BottomSheet'
import { colors, radius, space, text } from './design'
import { FontIcon, type GlyphName, type IconType } from './FontIcon'
import { SheetFrame } from './SheetFrame'
import { Touchable } from './Touchable'

export interface ActionButtonRecord {
  key?: number
  title?: string
  /** A smaller second line. */
  note?: string
  /**
   * Runs as it is, with the sheet still open; the owner sets `visible` to false in it or after it.
   */
  onPress?: () => void
  /**
   * Spread into `FontIcon` as its props. A row with neither this nor `useSvgIcon` starts with its
   * title, without an empty place for the icon.
   */
  icon?: { type: IconType; name: GlyphName; size?: number; color?: string }
  /** Draws the presenter picture in place of `icon`. */
  useSvgIcon?: boolean
  /** Marks the current choice. */
  highliteText?: boolean
  /** For what can't be undone. */
  danger?: boolean
}

interface Props {
  visible: boolean
  header?: string
  /**
   * Drawn in this order and keyed by position, so the rows need no ids.
   */
  actionButtons: readonly ActionButtonRecord[]
  /**
   * Goes to both the frame's close control and the sheet's forced close, whatever `isLight` says.
   */
  onRequestClose?: () => void
  /** The back key and a tap above it ask to hide it, too. */
  isLight?: boolean
}

/** A menu of choices. Its icon, a choice or a forced close hide it, and its owner does that. */
export function ActionSheet({ visible, header, actionButtons, onRequestClose, isLight }: Props) {
  const { height } = useWindowDimensions()
  const { top } = useSafeAreaInsets()
  // Leaves a strip of the page uncovered above a long menu, whose rows then scroll. In a window
  // 800 high with a top inset of 24, iOS allows 800 - 44 = 756 and the others 800 - (70 + 24) =
  // 706.
  const maxHeight = height - (os === 'ios' ? 44 : 70 + top)
  return (
    <BottomSheet isVisible={visible} onForceCloseModal={onRequestClose} sticky={!isLight}>
      <SheetFrame title={header} onClose={onRequestClose} style={{ maxHeight }}>
        <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
          {actionButtons.map(({ title, note, onPress, icon, useSvgIcon, highliteText, danger }, place) => (
            <Touchable
              key={place}
              style={styles.row}
              pressed="shade"
              android_ripple={{ color: variables.primaryColor }}
              onPress={onPress}
              accessibilityState={highliteText === undefined ? undefined : { selected: highliteText }}
            >
              {useSvgIcon ? (
                <Image source={presenter} style={styles.picture} />
              ) : (
                icon && (
                  <View style={styles.icon}>
                    <FontIcon {...icon} />
                  </View>
                )
              )}
              <Text
                style={[text.body, styles.caption, highliteText && styles.current, danger && styles.danger]}
              >
                {title}
                {!!note && <Text style={text.note}>{`\n${note}`}</Text>}
              </Text>
            </Touchable>
          ))}
        </ScrollView>
      </SheetFrame>
    </BottomSheet>
  )
}

/**
 * `list` may shrink but not grow: a short menu stays as low as its rows, and a long one scrolls
 * within the frame's maximum height.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: 4, paddingHorizontal: space.s, paddingBottom: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: space.s,
    borderRadius: radius.m,
    overflow: 'hidden',
  },
  icon: { minWidth: 24, alignItems: 'center' },
  picture: { width: 22, height: 22, marginHorizontal: 1 },
  caption: { flex: 1 },
  current: { color: colors.accent, fontWeight: '600' },
  danger: { color: colors.danger },
})
