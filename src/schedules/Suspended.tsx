import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, radius, space, text } from '@/ui/design'

interface Props {
  title: string
  text: string
  /** What can still be done with the class. */
  children?: ReactNode
}

/** Lies over a class that nobody holds, because its tutor is away. */
export const Suspended = ({ title, text: why, children }: Props) => (
  <View style={styles.cover}>
    <View style={styles.label}>
      <Text style={[text.strong, styles.words]}>{title}</Text>
      <Text style={[text.small, styles.words]}>{why}</Text>
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.2)',
  },
  label: {
    maxWidth: '90%',
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
  },
  words: { textAlign: 'center', color: colors.danger },
})
