/*
 * Lays out a titled row with a small Attach button, and puts whatever children it is given under
 * that row. It keeps no state: picking and storing a file are left to the caller's onPress.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/ui/Button'
import { space, text } from '@/ui/design'

interface Props {
  title: string
  onPress(): void
  /** The file that is there. */
  children?: ReactNode
}

export const AttachRow = ({ title, onPress, children }: Props) => (
  <View style={styles.box}>
    <View style={styles.row}>
      <Text style={[text.body, styles.wide]}>{title}</Text>
      <Button small kind="outline" icon="attach" title="Attach" onPress={onPress} />
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  box: { gap: space.s },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  wide: { flex: 1 },
})
