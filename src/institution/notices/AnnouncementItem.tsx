/*
 * Draws one announcement as a card with its time, text and attachment. An administrator also gets
 * the course, classroom and audiences it is for, and a button that deletes it after a question;
 * other users see a tint on a notice they haven't seen. The card doesn't remove itself: a deletion
 * is announced as an event, and whoever holds the list has to act on it. The attachment is drawn
 * as a picture or as a document, depending on its content type.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getClassroomByIDApi } from '@/api/classrooms'
import { deleteAnnouncementApi } from '@/api/notices'
import { readRecord } from '@/core/kept/cache'
import { pageOf } from '@/core/user/access'
import { observables } from '@/core/hubs/observables'
import { getDateAndTime } from '@/core/common/times'
import { saysOk } from '@/core/services/failure'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import type { AnnouncementRecord } from '@/records/notice'
import { useAsk, toDelete } from '@/ui/ask'
import { CircularLoader } from '@/ui/CircularLoader'
import { ClickableTextTruncate } from '@/ui/ClickableTextTruncate'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { DocumentPreview } from '@/ui/files/DocumentPreview'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'
import { audienceLabel } from './audiences'

/** One notice. Administrators also see whom it is for, and can take it down. */
export function AnnouncementItem({
  announcement,
  isAdmin,
}: {
  announcement: AnnouncementRecord
  isAdmin: boolean
}) {
  // The tint for a new notice needs seen to be exactly false, so a notice without the flag looks
  // like one already seen.
  const { id, msg, time, seen } = announcement
  const ask = useAsk()
  const deletion = useAction(() => deleteAnnouncementApi(id), {
    // The deletion counts as done only if the reply says so; this text may be a part of a longer
    // message.
    good: (reply) => saysOk(reply, 'Deleted successfully', 'contains'),
    said: 'Announcement deleted successfully!',
    // The event carries the whole notice with a delete mark, so a listener can tell a removal from
    // other changes and knows which notice to drop.
    saved: () => observables.triggerAnnouncementObservable({ delete: true, notice: announcement }),
  })
  // Nothing is sent without a yes. While the deletion runs, the button is disabled and shows a
  // loader, so a second press can't start another.
  async function remove() {
    const yes = await ask(toDelete('Delete', 'Are you sure you want to delete this announcement?'))
    if (yes) deletion.start()
  }
  return (
    <View style={[styles.card, !isAdmin && seen === false && styles.new]}>
      <View style={styles.head}>
        <Icon name="time-outline" size={16} color={colors.faint} />
        <Text style={[text.note, styles.wide]}>{getDateAndTime(time)}</Text>
        {isAdmin && (
          <Touchable
            style={styles.trash}
            onPress={() => void remove()}
            disabled={deletion.busy}
            accessibilityLabel="Delete announcement"
          >
            {deletion.busy ? <CircularLoader /> : <Icon name="trash-outline" color={colors.danger} />}
          </Touchable>
        )}
      </View>
      {isAdmin && <Readers announcement={announcement} />}
      {!!msg && (
        <ClickableTextTruncate text={msg} numberOfLines={3} color={colors.ink} linkColor={colors.accent} />
      )}
      <Attachment announcement={announcement} />
    </View>
  )
}

/**
 * Course and classroom appear independently, each if the notice has it. A missing privacy counts
 * as no audiences, which leaves the eye icon without chips.
 */
function Readers({
  announcement: { course, classroom, privacy = [] },
}: {
  announcement: AnnouncementRecord
}) {
  const moves = useMoves()
  const words = useWords()
  // The page to open depends on the classroom's record, so a press reads that record by its id
  // first and moves on only when it is there. The course link needs no such step, as its route is
  // always the same.
  const opening = useAction((id: Id) => readRecord('classroom', id, getClassroomByIDApi), {
    cover: true,
    failed: null,
    // pageOf picks the route from the record that was read, and the id passed on comes from that
    // record too.
    opens: (found) => moves.push(pageOf(found), { classroom: found.id }),
  })
  return (
    <View style={styles.readers}>
      {course && (
        <Text style={text.small}>
          {words.course} :{' '}
          <Text
            style={styles.link}
            accessibilityRole="link"
            onPress={() => moves.push('Course', { course: course.id })}
          >
            {course.name}
          </Text>
        </Text>
      )}
      {classroom && (
        <Text style={text.small}>
          {words.classroom} :{' '}
          <Text style={styles.link} accessibilityRole="link" onPress={() => opening.start(classroom.id)}>
            {classroom.name}
          </Text>
        </Text>
      )}
      <View style={styles.chips}>
        <Icon name="eye-outline" size={16} color={colors.faint} />
        {privacy.map((code) => (
          <Text key={code} style={styles.chip}>
            {audienceLabel(code)}
          </Text>
        ))}
      </View>
    </View>
  )
}

/**
 * Three outcomes, tested in this order: nothing without a file, a document preview for a type that
 * doesn't mention "image", and otherwise a picture that opens in the viewer. So "application/pdf"
 * gives a preview, and "image/png" a picture.
 */
function Attachment({ announcement }: { announcement: AnnouncementRecord }) {
  const moves = useMoves()
  const { id, img, fileName = '', contentType = '' } = announcement
  // A shape of 16 to 10 holds the place until the picture reports its own through onShape; the
  // card may change its height then.
  const [ratio, setRatio] = useState(16 / 10)
  if (!img) return null
  if (!contentType.includes('image')) {
    // The preview takes a file record, so one is put together from the notice: the notice's id, as
    // a string, serves as the file's, and the duration is 0.
    const document = { fileID: String(id), fileName, contentType, duration: 0, file: img }
    return <DocumentPreview document={document} />
  }
  // The ratio is width over height, so a lower limit on it caps the height. A picture of 1000 by
  // 2000 has 0.5 and is drawn at 0.7, which at a width of 350 makes it 500 high and not 700. One
  // of 1600 by 1000 keeps its 1.6.
  return (
    <Touchable
      // A poster can be read where it stands, unless it is very tall.
      style={[styles.picture, { aspectRatio: Math.max(ratio, 0.7) }]}
      pressed="none"
      onPress={() => moves.push('PhotoViewer', { document: img.originalFile })}
      accessibilityLabel={`Open ${fileName || 'the picture'}`}
    >
      <Picture uri={img.originalFile} onShape={setRatio} />
    </Touchable>
  )
}

/**
 * The negative margin of the trash button takes 10 off each side in the layout, so its full touch
 * area doesn't stretch the row with the time by as much.
 */
const styles = StyleSheet.create({
  card: {
    gap: space.s,
    padding: space.l,
    paddingTop: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  new: { backgroundColor: '#ebf4fb' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24 },
  wide: { flex: 1 },
  trash: { width: touch, height: touch, margin: -10, alignItems: 'center', justifyContent: 'center' },
  readers: { gap: space.xs },
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  chip: {
    ...text.note,
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderRadius: radius.round,
    overflow: 'hidden',
    backgroundColor: colors.ground,
  },
  link: { fontWeight: '600', color: colors.accent },
  picture: { width: '100%', borderRadius: radius.s, overflow: 'hidden' },
})
