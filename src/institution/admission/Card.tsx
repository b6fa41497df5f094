/*
 * Draws the frame that the steps share, with a title announced as a header above whatever children
 * the step passes in.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, radius, space, text } from '@/ui/design'

/** The step that is open. */
export const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <Text style={text.heading} accessibilityRole="header">
      {title}
    </Text>
    {children}
  </View>
)

/**
 * The gap spaces the title and the children.
 */
const styles = StyleSheet.create({
  card: { gap: space.l, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
})
