import { StyleSheet, View } from 'react-native'
import { getUnseenMessagesCountApi } from '@/api/personalChat'
import { useObservable } from '@/core/hubs/hub'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { Badge } from '@/ui/Badge'
import { useLoad } from '@/ui/data/useLoad'
import { colors, shadow } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { reach } from '@/ui/navigation/reach'
import { Touchable } from '@/ui/Touchable'

/** Opens the personal chats, and tells how many messages wait there. */
export function ChatIcon() {
  const unseen = useLoad(['unseenPersonalMessages'], getUnseenMessagesCountApi, { reconnected: true })
  useObservable(personalChatObervables.getPersonalUserChatSeenObservable, unseen.reload)
  useObservable(personalChatObervables.getPersonalUserChatMessageObservable, (event) => {
    if (sameId(event.message.author?.id, auth.id)) return
    // Only the service knows whether a deleted one had been read.
    if (event.delete) unseen.reload()
    else unseen.change(({ count = 0 }) => ({ count: count + 1 }))
  })
  const count = unseen.data?.count ?? 0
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
