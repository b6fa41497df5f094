import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/theme'

export function Waiting({ text }: { text?: string }) {
  return (
    <View style={styles.page}>
      <ActivityIndicator size="large" color={variables.primaryColor} />
      {text ? <Text style={styles.text}>{text}</Text> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, backgroundColor: '#fff' },
  text: { fontSize: 13, color: 'rgba(0,0,0,0.5)' },
})
