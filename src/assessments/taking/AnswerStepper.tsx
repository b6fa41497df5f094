/*
 * Draws a strip of numbered circles joined by lines, with a tick at the end for handing in. The
 * width measured on layout sets the length of the lines, and that in turn sets how far the strip
 * scrolls. Nothing but the empty strip is drawn before the first layout. Pressing a circle that
 * was reached reports its position to the parent, which owns the current question.
 */
import { memo, useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { colors, space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

const size = 35
/** So many fit into the width; with more the strip scrolls. */
const fitting = 6

interface Props {
  /** How many questions there are. */
  steps: number
  /** How many of them the student has reached; one more once the answers are handed in. */
  answerLength: number
  /** The question on the screen, counted from 1. */
  currentTab: number
  /** Everything is done. */
  showPublishDialog: boolean
  switchAnswerTab(at: number): void
}

/** How far a student has got, and the way back to a question that was answered before. */
export const AnswerStepper = memo(function AnswerStepper(props: Props) {
  const { steps, answerLength, currentTab, showPublishDialog, switchAnswerTab } = props
  const strip = useRef<ScrollView>(null)
  const [width, setWidth] = useState(0)
  // The extra one is the closing tick.
  const count = steps + 1
  const scrolls = count > fitting
  // Lines share the width that the visible circles leave. For a width of 320, 4 questions give
  // (320 - 5 * 35) / 4 - 10 = 26.25; 10 questions give (320 - 6 * 35) / 10 + 10 = 21, and the
  // strip scrolls.
  const line = (width - size * Math.min(count, fitting)) / steps + (scrolls ? 10 : -10)

  // What is shown stays in sight, with a few of the questions before it.
  const ahead = (showPublishDialog ? count : currentTab) - fitting
  // Up to the fifth question the strip stays at its start. With lines of 21, question 8 gives 150
  // + 2 * 56 = 262.
  const offset = ahead < 0 ? 0 : 150 + ahead * (size + line)
  // The offset depends on the line length, so the strip also moves to its place again once the
  // width is known or changes.
  useEffect(() => {
    if (scrolls) strip.current?.scrollTo({ x: offset, animated: true })
  }, [scrolls, offset])

  // Takes a position counted from 0. With 3 reached and question 2 on the screen, positions 0 to 2
  // are reached and 3 is not. The current question counts even if the reached number lags behind.
  const hasReached = (at: number) => answerLength > at || currentTab > at
  return (
    <ScrollView
      ref={strip}
      horizontal
      scrollEnabled={scrolls}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.steps}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width - 2 * space.l)}
    >
      {width > 0 &&
        Array.from({ length: count }, (_, at) => {
          // Positions start at 0 but the current question at 1, hence the added one. The callback
          // gets the position from 0.
          const isCurrent = at + 1 === currentTab
          const isFilled = showPublishDialog || isCurrent
          // White goes on the filled and the grey circles, the accent colour on reached ones,
          // whose background is white.
          const color = isFilled || !hasReached(at) ? '#fff' : colors.accent
          return (
            <View key={at} style={styles.step}>
              <Touchable
                style={[styles.circle, hasReached(at) && styles.reached, isFilled && styles.filled]}
                hitSlop={5}
                disabled={showPublishDialog || isCurrent || at === steps || !hasReached(at)}
                onPress={() => switchAnswerTab(at)}
                accessibilityLabel={at === steps ? 'Handed in' : `Question ${at + 1}`}
                accessibilityState={{ selected: isCurrent }}
              >
                {at === steps ? (
                  <Icon name="checkmark-sharp" size={20} color={color} />
                ) : (
                  <Text style={[styles.number, { color }]} allowFontScaling={false}>
                    {at + 1}
                  </Text>
                )}
              </Touchable>
              {at < steps && (
                <View style={[styles.line, { width: line }, hasReached(at + 1) && styles.marked]} />
              )}
            </View>
          )
        })}
    </ScrollView>
  )
})

const grey = '#aab3b9'
/**
 * A current circle is both reached and filled; filled comes later in its style list, so its
 * background and missing border win.
 */
const styles = StyleSheet.create({
  strip: {
    flexGrow: 0,
    flexShrink: 0,
    height: 40 + space.m,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
    backgroundColor: colors.surface,
  },
  steps: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space.l },
  step: { flexDirection: 'row', alignItems: 'center' },
  circle: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: grey,
  },
  reached: { borderWidth: 2, borderColor: colors.primary, backgroundColor: '#fff' },
  filled: { borderWidth: 0, backgroundColor: colors.accent },
  number: { fontSize: 15, fontWeight: '700' },
  line: { height: 2, backgroundColor: grey },
  marked: { backgroundColor: colors.primary },
})
