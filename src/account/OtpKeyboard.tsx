/*
 * Shows a keypad and reports each press to its caller, without keeping any digits itself. Keys
 * pressed on the screen and on a real keyboard end in the same callback, the latter through a
 * listener that lives as long as the keypad. The caller has to give meaning to the two keys that
 * are not digits.
 */
import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useLayoutEffect, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { variables } from '@/core/common/theme'
import { forgetFailures } from '@/core/common/toast'
import { listenToNumberKeys } from '@/platform/numberKeys'
import { colors, radius, shadow } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useBareScreen } from '@/ui/navigation/foot'
import { Touchable } from '@/ui/Touchable'

export type OtpKey = number | 'cancel' | 'onbackspace'

/**
 * The middle key of each row, 2, 5, 8 or 0, also serves as the row's React key, so it must stay
 * unique.
 */
const keys: OtpKey[][] = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9],
  ['cancel', 0, 'onbackspace'],
]
/**
 * Digits have no entry and fall back on their own number. The word for onbackspace is only read
 * aloud, as that key is drawn as an icon.
 */
const labels: Record<string, string> = { cancel: 'Return', onbackspace: 'Delete' }

/** A computer's own keys press those of the keypad, and a pasted code presses one after the other. */
function useNumberKeys(press: (key: OtpKey) => void) {
  // Undefined outside a navigator, where the keys are then heard at any time.
  const page = use(NavigationContext)
  const latest = useRef(press)
  // Runs after every render, so the listener, which is set up once for a page, calls the newest
  // press and not the one from the first render.
  useLayoutEffect(() => void (latest.current = press))
  useEffect(
    () =>
      listenToNumberKeys((typed) => {
        // A page beneath another one stays mounted and would otherwise take keys meant for the
        // page in front.
        if (page?.isFocused() === false) return
        // A pasted "12-3" presses 1, 2 and 3, and text without digits presses nothing. The presses
        // may follow each other without a render in between, so press must not rely on values from
        // its last render.
        if (typed === 'Backspace') latest.current('onbackspace')
        else for (const digit of typed.match(/\d/g) ?? []) latest.current(Number(digit))
      }),
    [page],
  )
}

/** The keypad for one-time codes. It only tells which key was pressed and fills the room that it is given. */
export function OtpKeyboard({ onNumberPressed }: { onNumberPressed: (key: OtpKey) => void }) {
  // The code has been sent: what was refused before would cover the keys.
  useEffect(() => forgetFailures(), [])
  const { left, right, bottom } = useSafeAreaInsets()
  useNumberKeys(onNumberPressed)
  useBareScreen(true) // every key can be reached
  return (
    <View style={[styles.pad, { paddingLeft: left + 4, paddingRight: right + 4, paddingBottom: bottom + 4 }]}>
      {keys.map((row) => (
        <View key={row[1]} style={styles.row}>
          {row.map((key) => (
            <Touchable
              key={key}
              style={styles.key}
              pressed="shade"
              android_ripple={{ color: variables.primaryColor }}
              onPress={() => onNumberPressed(key)}
              accessibilityLabel={labels[key] ?? String(key)}
            >
              {key === 'onbackspace' ? (
                <Icon name="backspace-outline" size={30} color={variables.primaryColor} />
              ) : (
                <Text style={styles.label}>{labels[key] ?? key}</Text>
              )}
            </Touchable>
          ))}
        </View>
      ))}
    </View>
  )
}

/**
 * The rows and the keys in them share the room evenly, but a key does not get lower than 50.
 */
const styles = StyleSheet.create({
  pad: { flex: 1, minHeight: 240, gap: 6, paddingTop: 6, backgroundColor: colors.ground },
  row: { flex: 1, flexDirection: 'row', gap: 6 },
  key: {
    ...shadow.card,
    flex: 1,
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
  label: { fontSize: 20, fontWeight: 'bold', color: colors.ink },
})
