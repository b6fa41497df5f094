import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { variables } from '@/core/common/theme'
import { os } from '@/platform/os'
import { colors, touch } from './design'
import { Icon } from './Icon'
import { Touchable } from './Touchable'

interface Props {
  onBackPress?: () => void
  /** `note` stands in small letters under the title. */
  middleComponent?: {
    text: string
    note?: string
    /** What is read out in place of the text. */
    label?: string
    /** How many lines a long text may take. */
    lines?: number
  }
  /** Stands before the title. */
  image?: ReactNode
  onPressHeader?: () => void
  rightComponent?: ReactNode
}

const ios = os === 'ios'
const rim = ios ? 0 : 5
/** Titles are large already, and the page needs the room. */
const largest = 1.4

/** The title bar of pages that draw their own. */
export function Header({ onBackPress, middleComponent, image, onPressHeader, rightComponent }: Props) {
  const { top, left, right } = useSafeAreaInsets()
  // The page reaches up behind the status bar.
  const clear = {
    minHeight: (ios ? 44 : 56) + top,
    paddingTop: top,
    paddingLeft: left + rim,
    paddingRight: right + rim,
  }
  return (
    <View style={[styles.bar, clear]}>
      <Touchable
        style={[styles.back, !image && styles.apart]}
        onPress={onBackPress}
        accessibilityLabel="Back"
      >
        <Icon name={ios ? 'chevron-back' : 'arrow-back'} size={ios ? 33 : 24} color="#fff" />
      </Touchable>
      {middleComponent && (
        <Touchable
          style={styles.middle}
          onPress={onPressHeader}
          disabled={!onPressHeader}
          // A button would hide the heading from those who hear the screen.
          accessibilityRole={undefined}
        >
          {image}
          <View style={[styles.titles, !!image && styles.after]}>
            <Text
              style={styles.title}
              numberOfLines={middleComponent.lines ?? 1}
              maxFontSizeMultiplier={largest}
              accessibilityRole="header"
              accessibilityLabel={middleComponent.label}
            >
              {middleComponent.text}
            </Text>
            {!!middleComponent.note && (
              <Text style={styles.note} numberOfLines={1} maxFontSizeMultiplier={largest}>
                {middleComponent.note}
              </Text>
            )}
          </View>
        </Touchable>
      )}
      {rightComponent ? (
        <View style={styles.right}>{rightComponent}</View>
      ) : (
        ios && <View style={styles.nothing} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    backgroundColor: variables.primaryColor,
  },
  back: {
    minWidth: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    ...(ios ? { paddingLeft: 5 } : { paddingLeft: 10, paddingRight: 12 }),
  },
  apart: { marginRight: 5 },
  middle: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  /** A title of two lines makes the bar higher. */
  titles: { flex: 1, paddingVertical: 4 },
  title: { color: '#fff', fontSize: 19, fontWeight: 'bold', textAlign: ios ? 'center' : 'left' },
  /** Small letters can't be read on the bar's own colour. */
  note: {
    alignSelf: ios ? 'center' : 'flex-start',
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    color: '#fff',
    fontSize: 12,
    backgroundColor: colors.accent,
  },
  after: { marginLeft: 5 },
  right: { flexDirection: 'row', alignItems: 'center' },
  /** Keeps the title in the middle. */
  nothing: { minWidth: 50 },
})
