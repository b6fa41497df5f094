import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { CircularLoader } from '@/ui/CircularLoader'

/** `isOver` when waiting longer won't help. */
export function Waiting({
  text,
  isOver = false,
  children,
}: {
  text?: string
  isOver?: boolean
  children?: ReactNode
}) {
  return (
    <View style={styles.page}>
      {!isOver && <CircularLoader size="large" />}
      {text ? <Text style={styles.text}>{text}</Text> : null}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, backgroundColor: '#fff' },
  text: { fontSize: 15, color: 'rgba(0,0,0,0.6)' },
})
