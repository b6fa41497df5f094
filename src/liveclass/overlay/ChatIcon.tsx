/*
 * Draws a round button whose badge and spoken label take the same count, so what is seen and what
 * is read aloud agree. The label mentions the number only above zero.
 */
import { StyleSheet, View } from 'react-native'
import { Badge } from '@/ui/Badge'
import { useWaiting } from '@/ui/data/waiting'
import { colors, shadow } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { reach } from '@/ui/navigation/reach'
import { Touchable } from '@/ui/Touchable'

/** Opens the personal chats, and tells how many messages wait there. */
export function ChatIcon() {
  const count = useWaiting('chats')
  return (
    <Touchable
      style={styles.button}
      accessibilityLabel={count > 0 ? `Personal chats, ${count} unseen` : 'Personal chats'}
      onPress={() => reach('PersonalChats', { singleViewProps: null })}
    >
      <Icon name="chatbubbles" size={26} color="#fff" />
      <View style={styles.badge}>
        <Badge count={count} />
      </View>
    </Touchable>
  )
}

/**
 * A radius of 27 is half of 54, which makes the square a circle. The badge is out of the flow and
 * hangs 4 over the upper left corner.
 */
const styles = StyleSheet.create({
  button: {
    width: 54,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 27,
    backgroundColor: colors.primary,
    ...shadow.raised,
  },
  badge: { position: 'absolute', top: -4, left: -4 },
})
