import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, space, text } from '@/ui/design'

interface Props {
  title: string
  text: string
  /** What can still be done with the class. */
  children?: ReactNode
}

/** The band under a class that nobody holds, because its tutor is away. */
export const Suspended = ({ title, text: why, children }: Props) => (
  <View style={styles.band}>
    <View style={styles.texts}>
      <Text style={[text.strong, styles.words]}>{title}</Text>
      <Text style={[text.small, styles.words]}>{why}</Text>
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    backgroundColor: '#fdecee',
  },
  texts: { flex: 1 },
  words: { color: colors.danger },
})
