/*
 * Draws one notification as a row with its time, its sentence and a button to delete it. The
 * sentence comes from `sentenceOf` in pieces: plain strings are printed as they are, and names
 * become bold text that may open a profile or a classroom. Requests to stand in for a tutor also
 * get an `Answer` below the sentence. Deleting asks first, then sends the request and announces
 * the result to the list.
 */
import { format } from 'date-fns/format'
import { Fragment } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { deleteNotificationApi } from '@/api/notifications'
import { NotificationType } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { serverTime } from '@/core/common/times'
import type { NotificationRecord } from '@/records/work'
import { useAsk, toDelete } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { useMoves } from '@/ui/navigation/useMoves'
import { Answer } from './Answer'
import { openName } from './openName'
import { sentenceOf, type Name } from './sentence'

export function NotificationItem({ notification }: { notification: NotificationRecord }) {
  const { id, type, seen } = notification
  const ask = useAsk()
  const deletion = useAction(() => deleteNotificationApi(id), {
    said: 'Deleted successfully',
    // `Notifications` merges this same observable into its list, so the event is what takes the
    // row away; nothing is removed here.
    saved: () => observables.triggerNotificationWebsocketObservable({ notification, delete: true }),
  })
  async function onDeleteNotification() {
    const yes = await ask(toDelete('Alert', 'Are you sure you want to delete this notification?'))
    if (yes) deletion.start()
  }

  const sentence = sentenceOf(notification)
  // Kinds that `sentenceOf` doesn't know draw no row. The return has to stay below the hooks,
  // since React needs them called in the same order at each render.
  if (!sentence) return null
  // The time may be missing, and `format` throws on an invalid date, hence the check before it is
  // printed.
  const time = serverTime(notification.time)
  return (
    <View style={[styles.row, !seen && styles.unseen]}>
      <View style={styles.texts}>
        <Text style={text.note}>{time && format(time, 'dd MMMM yyyy, hh:mm a')}</Text>
        <Text style={styles.sentence}>
          {leftToRight}
          {sentence.map((piece, at) => (
            <Fragment key={at}>
              {at > 0 && ' '}
              {typeof piece === 'string' ? piece : <BoldName name={piece} />}
            </Fragment>
          ))}
        </Text>
        {type === NotificationType.TO_LEAVE_SUBSTITUTE_TUTOR && (
          <Answer id={id} status={notification.data?.status} />
        )}
      </View>
      <Touchable
        style={styles.delete}
        onPress={() => void onDeleteNotification()}
        accessibilityLabel="Delete notification"
      >
        <Icon name="trash-outline" size={20} color={colors.danger} />
      </Touchable>
    </View>
  )
}

/** The sentence is English, also where it begins with an Arabic name. */
const leftToRight = '\u200E'

function BoldName({ name }: { name: Name }) {
  // Where `openName` gives undefined, the name has neither a press handler nor the role of a link,
  // so it is read and drawn as plain bold text.
  const open = openName(useMoves(), name)
  return (
    <>
      <Text style={styles.name} onPress={open} accessibilityRole={open && 'link'}>
        {name.name}
      </Text>
      {name.ending}
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingLeft: space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
    backgroundColor: colors.surface,
  },
  unseen: { backgroundColor: '#ebf4fb' },
  texts: { flex: 1, gap: space.xs, paddingVertical: space.m },
  sentence: { ...text.body, fontSize: 15 },
  name: { fontWeight: '700' },
  delete: { width: touch + space.s, minHeight: touch, alignItems: 'center', justifyContent: 'center' },
})
