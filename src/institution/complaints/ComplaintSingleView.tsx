/*
 * Shows the messages of one complaint under its subject, with what can still be done about it. The
 * complaint comes whole from the route, and its messages are loaded by its id; announced replies
 * are added to the loaded thread, and coming back to the screen loads it again. Once the thread is
 * current, its messages are marked as seen and the number that was unread is announced. Status 0
 * gives a footer with Reply, and with resolving if the route allows it; another status tells who
 * closed the complaint.
 */
import { mayInInstitution } from '@/core/user/rights'
import { useEffect, useEffectEvent, useRef } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { getMessageApi, reslovedOkBtnApi, setComplaintsMsgAsSeenApi } from '@/api/complaints'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { getFullDateAndTime } from '@/core/common/times'
import { useInstitution, useMe } from '@/core/user/me'
import { RefreshControl } from '@/platform/refresh'
import type { Id } from '@/records/common'
import type { ComplaintMessageRecord, ComplaintRecord } from '@/records/complaint'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { pullToReload, useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { colors, inColumn, radius, space, text } from '@/ui/design'
import { Attachments } from '@/ui/files/Attachments'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { useMoves } from '@/ui/navigation/useMoves'
import { fullName, PersonRow } from '@/ui/people/PersonRow'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { Screen } from '@/ui/Screen'
import { StatusTag } from './StatusTag'

/**
 * A missing id is ruled out first, so a message without a sender or a complaint without a closer
 * never passes for the user's own.
 */
const isSelf = (id: Id | undefined) => id !== undefined && sameId(id, auth.id ?? '')

/** What was written about one complaint. */
export function ComplaintSingleView({ route }: ScreenProps<'ComplaintSingleView'>) {
  const moves = useMoves()
  const { complaint, resolveComplaint } = route.params
  const { id, unreadMsgs = 0, status } = complaint
  const ask = useAsk()
  const thread = useLoad(['complaint', id], () => getMessageApi(id), { fresh: true, keep: true })
  // Answers may have come while one was written.
  useReloadOnFocus(thread.reload)
  // A reply can come both by this event and by the reload on focus, so its id is looked up before
  // it is added. With messages 1 and 2 loaded, reply 3 goes to the end, and reply 2 leaves the
  // body as it is.
  useObservable(observables.getComplaintsReplyObservable, (reply) =>
    thread.change(({ body, ...rest }) => ({
      ...rest,
      body: body.some((message) => sameId(message.id, reply.id)) ? body : [...body, reply],
    })),
  )
  // Kept in a ref because the number may be announced once only and changing it needs no new
  // drawing. Opened with 3 unread, the screen announces 3, and later markings in the same visit
  // announce 0.
  const unread = useRef(unreadMsgs)
  // As an effect event it reads the latest id without being a dependency, so the effect below runs
  // for a change of current alone. A failed request is passed over in silence: it leaves the count
  // as it was, and the next marking that succeeds announces it.
  const markSeen = useEffectEvent(() => {
    void setComplaintsMsgAsSeenApi(id).then(
      (reply) => {
        // Success is told by this exact text. With another reply the count isn't announced and
        // stays for the next marking.
        if (reply?.message !== 'Messages set as seen successfully') return
        observables.triggerComplaintsUnseenMsgCountObservable(unread.current)
        unread.current = 0
      },
      () => undefined,
    )
  })
  const { current } = thread
  // Nothing is marked before the messages are there. If the thread stops being current and becomes
  // so again, they are marked once more, which covers answers that came in between.
  useEffect(() => {
    if (current) markSeen()
  }, [current])

  // Both staff lists listen to this event: the new complaints drop the record, and the resolved
  // ones take it in.
  const resolving = useAction(() => reslovedOkBtnApi(id), {
    saved: observables.triggerResolvedComplaintObservable,
    // The complaint in the route keeps its status of 0 after resolving, so staying here would go
    // on offering Reply and resolving.
    done: () => moves.close(),
  })
  // The request starts only after a yes. While it runs, the Reply button is disabled, so no answer
  // can be begun on a complaint that is being closed.
  async function resolve() {
    const yes = await ask({
      title: 'Mark as Resloved',
      text: "Are you sure you want to mark this complaint as 'Resolved'?",
      icon: 'warning-outline',
      tone: 'warning',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) resolving.start()
  }
  return (
    <Screen
      title="Complaints"
      ground={colors.ground}
      footer={
        status === 0 ? (
          <View style={styles.buttons}>
            {resolveComplaint && (
              <Button
                title="Mark as Resloved"
                kind="refuse"
                style={styles.button}
                busy={resolving.busy}
                onPress={() => void resolve()}
              />
            )}
            <Button
              title="Reply"
              style={styles.button}
              disabled={resolving.busy}
              onPress={() => moves.goTo('ComplaintReply', { complaintID: id })}
            />
          </View>
        ) : (
          <Closer complaint={complaint} />
        )
      }
    >
      <FlatList
        data={thread.data?.body}
        keyExtractor={(message) => String(message.id)}
        contentContainerStyle={styles.list}
        refreshControl={<RefreshControl {...pullToReload(thread)} tintColor={colors.primary} />}
        ListHeaderComponent={<Head complaint={complaint} />}
        ListFooterComponent={<RoomForFloating />}
        ListEmptyComponent={<Loaded load={thread}>{() => <Notice text="No Data Found" />}</Loaded>}
        renderItem={({ item }) => <MessageItem message={item} complaint={complaint} />}
      />
    </Screen>
  )
}

interface Part {
  complaint: ComplaintRecord
}

function Head({ complaint: { subject, status, time, complaintedUser } }: Part) {
  const me = useMe()
  const institution = useInstitution()
  const moves = useMoves()
  // The complainant's row is left out when that is the user, and when the record names nobody.
  const isOther = complaintedUser && !isSelf(complaintedUser.id)
  const runs = mayInInstitution(me, 'run')
  // Whoever may run the institution can open the profile even where the institution has turned
  // this off. For the others the link works unless the feature is set, so missing features leave
  // it on.
  const hasProfile = runs || !institution.features?.disableProfileNavigation
  return (
    <View style={styles.card}>
      <Text style={text.heading}>{subject}</Text>
      <View style={styles.line}>
        <StatusTag status={status} />
        <Text style={text.note}>{getFullDateAndTime(time)}</Text>
      </View>
      {isOther && (
        <View style={styles.person}>
          <PersonRow
            person={{ ...complaintedUser, email: undefined, phone: undefined }}
            onPress={
              hasProfile ? () => moves.push('UserProfilePublicView', { user: complaintedUser.id }) : undefined
            }
          />
        </View>
      )}
    </View>
  )
}

/**
 * The order of the cases matters: a complainant who reads their own message must get "You" before
 * the test for the complainant gives their name. Whoever is neither appears as "Support team",
 * without a name or a link.
 */
function MessageItem({ message, complaint }: Part & { message: ComplaintMessageRecord }) {
  // The tint needs read to be exactly false; a message without that flag looks like one that was
  // read.
  const { senderID, read, attachments, time } = message
  const moves = useMoves()
  const { complaintedUser } = complaint
  // If the record has no complainant, nobody can match, and the messages of others all stand under
  // "Support team".
  const isComplainant = !!complaintedUser && sameId(complaintedUser.id, senderID ?? '')
  return (
    <View style={[styles.card, read === false && styles.unread]}>
      {isSelf(senderID) ? (
        <Text style={styles.author}>You</Text>
      ) : isComplainant ? (
        <Text
          style={styles.author}
          accessibilityRole="link"
          onPress={() => moves.push('UserProfilePublicView', { user: complaintedUser.id })}
        >
          {fullName(complaintedUser)}
        </Text>
      ) : (
        <Text style={styles.author}>Support team</Text>
      )}
      <Text style={text.body}>{message.message}</Text>
      <Attachments files={attachments} />
      <Text style={[text.note, styles.time]}>{getFullDateAndTime(time)}</Text>
    </View>
  )
}

/**
 * Drawn for every status but 0, in the place of the buttons.
 */
function Closer({ complaint: { closerUserName, closedUserID, lastUpdatedOn } }: Part) {
  const moves = useMoves()
  const open = () => {
    // The user's own name leads to their own profile screen, another's to the public one. Without
    // an id the name is still shown, and a press does nothing.
    if (isSelf(closedUserID)) moves.goTo('UserProfile')
    else if (closedUserID !== undefined) moves.goTo('UserProfilePublicView', { user: closedUserID })
  }
  return (
    <Text style={[text.small, styles.closer]}>
      Closed by{' '}
      <Text style={styles.author} accessibilityRole="link" onPress={open}>
        {closerUserName}
      </Text>{' '}
      On {getFullDateAndTime(lastUpdatedOn)}
    </Text>
  )
}

const styles = StyleSheet.create({
  list: { ...inColumn, gap: space.m, padding: space.l },
  card: { gap: space.s, padding: space.l, borderRadius: radius.m, backgroundColor: colors.surface },
  /** The row brings a page's margins with it. */
  person: { marginHorizontal: -space.l, marginBottom: -space.m },
  unread: { backgroundColor: '#e0fff3' },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  author: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.accent },
  time: { textAlign: 'right' },
  closer: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1, paddingHorizontal: space.s },
})
