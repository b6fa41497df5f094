/*
 * Draws the rounded box that the sections of an information page share, with an optional title
 * above whatever is put inside.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, radius, space, text } from '@/ui/design'

interface Props {
  /**
   * Marked as a header, so screen readers can jump from section to section.
   */
  title?: string
  /**
   * Centres the title and the children across the box; otherwise they stretch to its width.
   */
  centred?: boolean
  children: ReactNode
}

/** A white box of an information page. */
export const Section = ({ title, centred, children }: Props) => (
  <View style={[styles.box, centred && styles.centred]}>
    {title && (
      <Text style={text.strong} accessibilityRole="header">
        {title}
      </Text>
    )}
    {children}
  </View>
)

const styles = StyleSheet.create({
  box: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  centred: { alignItems: 'center' },
})
