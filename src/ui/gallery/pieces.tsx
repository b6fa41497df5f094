import { ScrollView } from 'react-native'

export function Pieces() {
  return <ScrollView />
}
