import { useRoute } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'

export function NotBuilt() {
  return (
    <View style={styles.page}>
      <Text style={styles.name}>{useRoute().name}</Text>
      <Text style={styles.text}>This page is not built yet.</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    gap: 8,
    backgroundColor: '#fff',
  },
  name: { fontSize: 18, fontWeight: '600', color: '#222' },
  text: { fontSize: 14, color: '#666' },
})
