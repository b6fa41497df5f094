import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { getNameColor } from '@/core/chat/messageSelection'
import { auth } from '@/core/user/session'
import { getTimeV1 } from '@/core/common/times'
import type { ChatMessageRecord } from '@/records/chat'
import { useBubbleWidth } from '@/ui/chat/useBubbleWidth'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { MsgContent } from './row/MsgContent'

interface Props {
  message: ChatMessageRecord
  onClose(): void
}

/**
 * A quoted message as a whole. It lies in the page, not in a dialog, so that a document or a video that is opened
 * from it covers it.
 */
export function RepliedMsgView({ message, onClose }: Props) {
  const width = useBubbleWidth()
  const maxHeight = useWindowDimensions().height * 0.8
  const { author, time } = message
  useObservable(observables.getForceCloseModalObservable, onClose)
  return (
    <View style={styles.screen} role="dialog" aria-modal accessibilityViewIsModal>
      <View style={[styles.box, { width, maxHeight }]}>
        <View style={styles.head}>
          <Text style={[styles.author, { color: getNameColor(author?.id) }]} numberOfLines={1}>
            {sameId(author?.id, auth.id) ? 'You' : `${author?.firstName ?? ''} ${author?.lastName ?? ''}`}
          </Text>
          <Touchable style={styles.close} onPress={onClose} accessibilityLabel="Close">
            <Icon name="close" color={colors.soft} />
          </Touchable>
        </View>
        <ScrollView style={styles.scroll}>
          <View style={styles.panel}>
            <MsgContent message={message} onClose={onClose} />
          </View>
          <Text style={styles.time}>{getTimeV1(time)}</Text>
        </ScrollView>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    zIndex: 2,
    padding: space.m,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.scrim,
  },
  box: {
    flexShrink: 1,
    overflow: 'hidden',
    borderRadius: radius.m,
    backgroundColor: colors.ground,
    ...shadow.raised,
  },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: space.m },
  author: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: 'bold' },
  close: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  scroll: { flexGrow: 0 },
  panel: { padding: 3, backgroundColor: colors.surface },
  time: { ...text.note, alignSelf: 'flex-end', padding: space.s },
})
