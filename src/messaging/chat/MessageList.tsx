import { SolidIcon } from '@/ui/SolidIcon'
import { useCallback, useEffect, useRef, useState } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { sameId } from '@/core/common/ids'
import { useSelection } from '@/core/chat/messageSelection'
import { auth } from '@/core/user/session'
import { getDayV1 } from '@/core/common/times'
import type { ChatMessageRecord } from '@/records/chat'
import { CircularLoader } from '@/ui/CircularLoader'
import { useEndOfList } from '@/ui/data/useEndOfList'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { FailedNotice, Notice } from '@/ui/Notice'
import { Touchable } from '@/ui/Touchable'
import { useSentTexts } from './composer/drafts'
import { SentTexts } from './composer/SentTexts'
import { GrowContext, useChat } from './context'
import { Day } from './row/Day'
import { MsgListItem } from './row/MsgListItem'
import { canShowDate, canShowTail } from './rows'
import type { useMessages } from './useMessages'
import { useOpeningScroll } from './useOpeningScroll'

interface Props {
  list: ReturnType<typeof useMessages>
  /** What is said when there are no messages. */
  empty: string
}

/** From so far up, a button leads back to the newest message. */
const farUp = 200

/** The messages of a chat, the newest at the bottom. */
export function MessageList({ list, empty }: Props) {
  const { messages, unread, refreshing, loaded, loadingMore, failed } = list
  const { chat } = useChat()
  const selected = useSelection(chat).messages
  const view = useRef<FlatList<ChatMessageRecord>>(null)
  const offset = useRef(0)
  const [isFarUp, setIsFarUp] = useState(false)
  const onScrollToIndexFailed = useOpeningScroll(view, chat.kind === 'personal' ? unread : 0, loaded)

  const end = useEndOfList({ ...list, rows: messages })

  // Whoever has written something wants to see it.
  const [newest] = messages
  const own = sameId(newest?.author?.id, auth.id) ? newest?.messageID : undefined
  const sending = useSentTexts(chat).length
  useEffect(() => {
    if (own !== undefined || sending) view.current?.scrollToOffset({ offset: 0, animated: false })
  }, [own, sending])

  // The list stands on its newest message, so a text that is opened grows upwards: its beginning must not move.
  const onGrow = useCallback((by: number) => {
    const to = Math.max(0, offset.current + by)
    queueMicrotask(() => view.current?.scrollToOffset({ offset: to, animated: false }))
  }, [])

  const isFirst = refreshing && !loaded
  if (!messages.length && !isFirst && !sending) {
    return (
      <View style={[styles.list, styles.nothing]}>
        {failed ? (
          <FailedNotice error={failed} retry={list.refresh} />
        ) : (
          <Notice icon="chatbubbles-outline" text={empty} />
        )}
      </View>
    )
  }
  return (
    <View style={styles.list}>
      <GrowContext value={onGrow}>
        <FlatList
          ref={view}
          inverted
          style={styles.list}
          contentContainerStyle={styles.content}
          data={messages as ChatMessageRecord[]}
          keyExtractor={({ messageID }) => String(messageID)}
          renderItem={({ item, index }) => (
            <View>
              {canShowDate(item, index, messages) && <Day date={getDayV1(item.time)} />}
              {unread > 0 && index === unread - 1 && <UnreadMarker count={unread} />}
              <MsgListItem
                message={item}
                showTail={canShowTail(messages, item, index)}
                isSelected={selected.some(({ messageID }) => sameId(messageID, item.messageID))}
                isSelecting={selected.length > 0}
              />
            </View>
          )}
          ListHeaderComponent={sending ? <SentTexts /> : null}
          ListFooterComponent={loadingMore ? <CircularLoader size={20} style={styles.more} /> : null}
          {...end}
          onScroll={(event) => {
            offset.current = event.nativeEvent.contentOffset.y
            setIsFarUp(offset.current > farUp)
            end.onScroll(event)
          }}
          onScrollToIndexFailed={onScrollToIndexFailed}
          // What is being read stays where it is while others write.
          maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 10 }}
          initialNumToRender={30}
          maxToRenderPerBatch={10}
          updateCellsBatchingPeriod={30}
          windowSize={11}
          keyboardShouldPersistTaps="handled"
        />
      </GrowContext>
      {isFirst && <CircularLoader style={styles.first} />}
      {isFarUp && (
        <Touchable
          style={styles.down}
          onPress={() => view.current?.scrollToOffset({ offset: 0, animated: true })}
          accessibilityLabel="To the newest message"
        >
          <SolidIcon name="angle-double-down" size={20} color={colors.accent} />
        </Touchable>
      )}
    </View>
  )
}

const UnreadMarker = ({ count }: { count: number }) => (
  <Text style={styles.unread}>{`${count} Unread ${count === 1 ? 'Message' : 'Messages'}`}</Text>
)

const styles = StyleSheet.create({
  list: { flex: 1 },
  nothing: { justifyContent: 'center' },
  content: { paddingVertical: space.s },
  more: { padding: 10 },
  first: { position: 'absolute', left: 0, right: 0, bottom: space.l },
  unread: {
    ...text.note,
    marginVertical: space.s,
    paddingVertical: 6,
    textAlign: 'center',
    fontWeight: '600',
    color: colors.accent,
    backgroundColor: colors.tint,
  },
  down: {
    position: 'absolute',
    right: space.m,
    bottom: space.m,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: colors.surface,
    ...shadow.raised,
  },
})
