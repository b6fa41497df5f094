import { Text } from 'react-native'
import { text } from '@/ui/design'
import { Screen } from '@/ui/Screen'

/** Nothing leads here: a page for trying the card provider on a phone. */
export const Test = () => (
  <Screen title="TestStripe" scroll>
    <Text style={text.body}> index </Text>
  </Screen>
)
