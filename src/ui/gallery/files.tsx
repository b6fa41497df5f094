import { ScrollView } from 'react-native'

export function Files() {
  return <ScrollView />
}
