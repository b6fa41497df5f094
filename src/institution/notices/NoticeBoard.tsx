/*
 * Shows the notices page by page, with a line on top that counts the new ones, and marks them all
 * as seen when the viewer leaves the screen. Whether the list has loaded is kept in a ref, which
 * the focus effect reads on the way out; the seen call then has the badge counted again. Notices
 * that are created elsewhere come in through the announcement observable.
 */
import { mayInInstitution } from '@/core/user/rights'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { StyleSheet, Text } from 'react-native'
import { getAnnouncementsApi, markAllNoticesSeenApi } from '@/api/notices'
import { silent } from '@/core/services/silent'
import { observables } from '@/core/hubs/observables'
import { inThisSession, user, useSession } from '@/core/user/session'
import type { AnnouncementRecord } from '@/records/notice'
import { AddRow } from '@/ui/AddRow'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { countAgain, useWaiting } from '@/ui/data/waiting'
import { colors, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { AnnouncementItem } from './AnnouncementItem'

// The badge of the page below has counted before the server knew.
const markAllSeen = () => silent(markAllNoticesSeenApi().then(() => countAgain('notices')))

/** What the institution tells its people. */
export function NoticeBoard() {
  const moves = useMoves()
  const role = useSession(() => user.role)
  const isAdmin = mayInInstitution({ role }, 'run')
  const list = usePagedList<AnnouncementRecord>({
    key: ['notices'],
    fresh: true,
    load: getAnnouncementsApi,
    size: pageSize(10, 30),
  })
  const count = useWaiting('notices')
  useMerge(list, observables.getAnnouncementObservable, {
    record: ({ notice }) => notice,
    known: (held) => held,
  })
  // Whoever turns away has read the board, if it has shown any. What was new stays marked until the next load.
  const isShown = useRef(false)
  // The focus callback below is created once and would keep seeing the value of the first render;
  // the ref gives it the present one.
  useEffect(() => {
    isShown.current = list.loaded
  }, [list.loaded])
  // The callback does nothing visible on focus: what it returns is the cleanup, which runs on blur
  // or unmount. The empty dependency list matters, because a callback that changed between renders
  // would run its cleanup, and so mark everything seen, while the board is still open.
  useFocusEffect(
    useCallback(
      () =>
        inThisSession(() => {
          if (isShown.current) markAllSeen()
        }),
      [],
    ),
  )

  // Replaces the list's own refresh in the props below, so that pulling down also renews the
  // count, except for those who run the institution.
  const refresh = () => {
    list.refresh()
    if (!isAdmin) countAgain('notices')
  }
  return (
    <Screen title="Announcements" ground={colors.ground}>
      {isAdmin && (
        <AddRow
          verb="Add"
          noun="Announcement"
          style={styles.add}
          onPress={() => moves.goTo('CreateAnnouncement')}
        />
      )}
      <PagedFlatList
        list={{ ...list, refresh }}
        head={
          count > 0 ? (
            <Text style={styles.count}>
              You have {count} new {count === 1 ? 'announcement' : 'announcements'}
            </Text>
          ) : undefined
        }
        row={(announcement) => <AnnouncementItem announcement={announcement} isAdmin={isAdmin} />}
        empty={<Notice icon="megaphone-outline" text="No Announcements Found" />}
        gap={space.m}
        contentStyle={styles.list}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  add: { paddingHorizontal: space.l },
  list: { padding: space.l },
  count: { ...text.small, textAlign: 'center', paddingBottom: space.m },
})
