import { StyleSheet, Text } from 'react-native'
import { space, text } from '@/ui/design'

/** "You have 12 classrooms", over a list that has any. */
export function CountLine({ count, one, many }: { count: number; one: string; many: string }) {
  if (!count) return null
  return <Text style={styles.line}>{`You have ${count} ${count === 1 ? one : many}`}</Text>
}

const styles = StyleSheet.create({ line: { ...text.small, textAlign: 'center', paddingVertical: space.s } })
