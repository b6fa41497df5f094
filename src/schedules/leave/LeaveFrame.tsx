/*
 * Gives the pages of a leave a common frame: a scrolling screen with title and footer, the
 * formatted day on top and the page's content below.
 */
import { format } from 'date-fns/format'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { serverDay } from '@/core/common/times'
import { colors, radius, space, text } from '@/ui/design'
import { Screen } from '@/ui/Screen'

/**
 * A date read as 7 March 2026 becomes "07 March 2026". One that serverDay gives no day for is
 * returned as it came, so the heading and the questions that use it still name something.
 */
export function leaveDay(date: string): string {
  const day = serverDay(date)
  return day ? format(day, 'dd MMMM yyyy') : date
}

interface Props {
  title: string
  date: string
  footer: ReactNode
  children: ReactNode
}

/** The page of a leave, under the day that it is about. */
export const LeaveFrame = ({ title, date, footer, children }: Props) => (
  <Screen scroll title={title} footer={footer}>
    <View style={styles.day}>
      <Text style={[text.strong, styles.date]}>{leaveDay(date)}</Text>
    </View>
    {children}
  </Screen>
)

const styles = StyleSheet.create({
  day: { padding: space.m, borderRadius: radius.m, backgroundColor: colors.tint },
  date: { textAlign: 'center', color: colors.accent },
})
