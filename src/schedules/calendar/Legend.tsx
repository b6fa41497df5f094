/*
 * Lists signs with their meanings, each sample drawn in a box like that of a calendar day. The
 * caller supplies the styles, and the component adds the number of today as the thing they are
 * shown on.
 */
import { format } from 'date-fns/format'
import { useState, type ReactNode } from 'react'
import { StyleSheet, Text, View, type TextStyle, type ViewStyle } from 'react-native'
import { radius, space, text } from '@/ui/design'

export interface Sign {
  /**
   * Also the key of its line, so two signs in one legend may not share the same words.
   */
  means: string
  box?: ViewStyle
  number?: TextStyle
  /** Stands in place of today's number. */
  icon?: ReactNode
  /** A stripe along the lower edge. */
  stripe?: string
}

/** Says what the signs of a calendar mean, each drawn on today's number. */
export function Legend({ title, signs }: { title?: string; signs: readonly Sign[] }) {
  // Read once, when the legend first appears, and kept over later renders; on the 7th it is "07".
  const [today] = useState(() => format(new Date(), 'dd'))
  // An icon replaces the number, so a number style given along with it has no effect. The stripe
  // is drawn in either case.
  return (
    <View style={styles.legend}>
      {title && <Text style={text.small}>{title}</Text>}
      {signs.map(({ means, box, number, icon, stripe }) => (
        <View key={means} style={styles.line}>
          <View style={[styles.box, box]} aria-hidden>
            {icon ?? (
              <Text style={[styles.number, number]} allowFontScaling={false}>
                {today}
              </Text>
            )}
            {stripe && <View style={[styles.stripe, { backgroundColor: stripe }]} />}
          </View>
          <Text style={[text.small, styles.means]}>{means}</Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  legend: { gap: space.m, padding: space.l },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  box: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: '#f5f5f5',
    borderRadius: radius.s,
  },
  number: { fontSize: 14, fontWeight: 'bold', color: '#000' },
  stripe: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
  means: { flex: 1 },
})
