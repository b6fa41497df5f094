import { ScrollView } from 'react-native'

export function Media() {
  return <ScrollView />
}
