/*
 * Draws the state of a one-time code: where it went, the digits so far, a message and the link for
 * another code. It keeps no state and takes no typing, since the boxes are plain views and the
 * digits arrive through the entry. The one thing it starts itself is entry.resend.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/common/theme'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, radius, space, text } from '@/ui/design'
import { Problem } from '@/ui/Problem'
import { PanelMessage } from './PanelMessage'
import { TextLink } from './TextLink'
import type { OtpEntry } from './useOtpEntry'

interface Props {
  /**
   * Shown exactly as given, so the caller does any formatting.
   */
  sentTo: string
  /**
   * The number of digits also marks the box to fill next. Digits beyond the sixth would not be
   * shown.
   */
  entry: OtpEntry
  /** Stands in place of "Resend OTP" when no further code may be asked for. */
  instead?: ReactNode
  /** On the coloured panel of the visitor's pages, or on a white page. */
  dark?: boolean
}

/** Where the code was sent, its six boxes, and the way to another one. */
export function OtpBoxes({ sentTo, entry, instead, dark }: Props) {
  // Only the text on the background changes with the panel; the boxes stay white with dark digits
  // on both.
  const ink = { color: dark ? '#fff' : colors.ink }
  // With three digits the boxes 0 to 2 are filled and box 3 is marked; with all six none is.
  // Screen readers get the boxes as one element that tells the count, "Code: 3 of 6 digits", and
  // not the digits. The six places and the 6 in that label must change together.
  return (
    <View style={styles.all}>
      <Text style={[text.body, ink]}>
        Enter the OTP sent to <Text style={styles.bold}>{sentTo}</Text>
      </Text>
      <View
        style={styles.boxes}
        accessible
        accessibilityLabel={`Code: ${entry.digits.length} of 6 digits`}
        accessibilityLiveRegion="polite"
      >
        {[0, 1, 2, 3, 4, 5].map((place) => (
          <View key={place} style={[styles.box, place === entry.digits.length && styles.next]}>
            <Text style={styles.digit}>{entry.digits[place]}</Text>
          </View>
        ))}
      </View>
      <View style={styles.below}>
        <View style={styles.message}>
          {dark ? (
            <PanelMessage>{entry.message}</PanelMessage>
          ) : (
            <Problem style={styles.wrong} numberOfLines={3}>
              {entry.message}
            </Problem>
          )}
        </View>
        {instead || (
          <View>
            <View style={entry.resending && styles.hidden}>
              <TextLink title="Resend OTP" onPress={() => void entry.resend()} dark={!!dark} />
            </View>
            {entry.resending && (
              <CircularLoader style={StyleSheet.absoluteFill} color={dark ? '#fff' : undefined} />
            )}
          </View>
        )}
      </View>
    </View>
  )
}

/**
 * The boxes share the width evenly up to 56 each. While a code is being resent the link only turns
 * transparent, so it keeps its room for the loader laid over it and the line does not jump.
 */
const styles = StyleSheet.create({
  all: { gap: space.m },
  bold: { fontWeight: '700' },
  boxes: { flexDirection: 'row', gap: space.s },
  box: {
    flex: 1,
    maxWidth: 56,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.edge,
    borderRadius: radius.m,
    backgroundColor: '#fff',
  },
  next: { borderColor: variables.primaryPalette2 },
  digit: { fontSize: 24, fontWeight: '700', color: colors.ink },
  below: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  message: { flex: 1 },
  hidden: { opacity: 0 },
  wrong: { fontWeight: '600' },
})
