/*
 * Gives the sample pages their common frame: a centred, scrolling column of captioned blocks.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { column, space, text } from '@/ui/design'

export function Group({ children }: { children: ReactNode }) {
  // With "handled", a tap on a button reaches it while the keyboard is open, instead of only
  // closing the keyboard.
  return (
    <ScrollView contentContainerStyle={styles.group} keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
  )
}

/**
 * With row set, the children stand side by side and wrap; otherwise they are stacked.
 */
export function Sample({ name, row, children }: { name: string; row?: boolean; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <Text style={text.note}>{name}</Text>
      <View style={row ? styles.row : styles.column}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  group: { width: '100%', maxWidth: column, alignSelf: 'center', gap: space.xl, padding: space.l },
  sample: { gap: space.s },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  column: { gap: space.m },
})
