/*
 * Pages through complaints and keeps the pages current while they are shown. The rows come from
 * the caller's load; a record announced through changes is merged in or taken out, as gone says,
 * and coming back to the screen reloads the list. A row remembers that it was opened, so its
 * unread mark goes out at once and doesn't wait for that reload.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Observable } from '@/core/hubs/hub'
import { getFullDateAndTime } from '@/core/common/times'
import type { PagedListRecord } from '@/records/common'
import type { ComplaintRecord } from '@/records/complaint'
import { Avatar } from '@/ui/Avatar'
import { useMerge } from '@/ui/data/useMerge'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { fullName } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'
import { StatusTag } from './StatusTag'

interface Props {
  name: string
  load(index: number, size: number): Promise<PagedListRecord<ComplaintRecord>>
  /** Complaints that come into this list; with `gone`, that leave it. */
  changes(): Observable<ComplaintRecord>
  gone?: boolean
  /**
   * Rows name who complained where that is known, in place of the status, and the opened complaint
   * can be resolved.
   */
  staff?: boolean
  empty: string
}

export function ComplaintList({ name, load, changes, gone = false, staff = false, empty }: Props) {
  // The name is part of the key, which keeps the new, the resolved and the user's own complaints
  // apart.
  const list = usePagedList<ComplaintRecord>({ key: ['complaints', name], load, size: pageSize(20, 30) })
  // One event can serve two lists: the one with gone drops the record, the other takes it in.
  // Refilling goes with gone, as a removal leaves fewer rows than were loaded.
  useMerge(list, changes, { record: (complaint) => complaint, gone: () => gone, refill: gone })
  // Nobody tells of other people's complaints, nor of one that a colleague has closed.
  useReloadOnFocus(list.reload)
  return (
    <PagedFlatList
      list={list}
      row={(complaint) => <ComplaintListItem complaint={complaint} staff={staff} />}
      empty={<Notice icon="chatbox-ellipses-outline" text={empty} />}
    />
  )
}

function ComplaintListItem({ complaint, staff }: { complaint: ComplaintRecord; staff: boolean }) {
  const moves = useMoves()
  const { subject, status, time, complaintedUser, unreadMsgs = 0 } = complaint
  // Opening it reads its messages.
  const [read, setRead] = useState<ComplaintRecord>()
  // This compares the record itself and not its id. The row stays read as long as the list holds
  // the same object; a new object from a reload counts by its own number again. With 3 unread,
  // opening shows none, and a reloaded record with 1 shows (1).
  const isUnread = unreadMsgs > 0 && read !== complaint
  // The opened screen announces the number it is given once the messages are seen. A second
  // opening of the same record therefore passes 0, or the same 3 messages would be announced
  // twice.
  const open = () => {
    setRead(complaint)
    moves.goTo('ComplaintSingleView', {
      complaint: { ...complaint, unreadMsgs: isUnread ? unreadMsgs : 0 },
      resolveComplaint: staff,
    })
  }
  return (
    <Touchable style={styles.row} pressed="shade" onPress={open}>
      <View style={styles.middle}>
        <Text style={text.strong} numberOfLines={2}>
          {subject}
        </Text>
        {staff && complaintedUser ? (
          <View style={styles.line}>
            <Avatar uri={complaintedUser.profilePic?.thumbnail} size={20} />
            <Text style={text.small}>{fullName(complaintedUser)}</Text>
          </View>
        ) : (
          <StatusTag status={status} />
        )}
        <View style={styles.line}>
          <Text style={text.note}>{getFullDateAndTime(time)}</Text>
          {isUnread && (
            <>
              <Icon name="chatbubble-ellipses" size={16} color={colors.danger} />
              <Text style={styles.unread}>({unreadMsgs})</Text>
            </>
          )}
        </View>
      </View>
      <Icon name="chevron-forward" size={20} color={colors.faint} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  middle: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  unread: { fontSize: 12, fontWeight: '700', color: colors.danger },
})
