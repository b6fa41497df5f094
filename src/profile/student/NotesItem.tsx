/*
 * Draws one note as a card with its title, text and time, and for staff also its privacy and a
 * button to delete it. Deleting asks first, then calls the server; on success the parent takes the
 * note out of its list through onDeleted. The card keeps no copy of the note, so it disappears
 * only when the parent drops it.
 */
import { StyleSheet, Text, View } from 'react-native'
import { deleteNoteApi } from '@/api/studentNotes'
import { getFullDateAndTime } from '@/core/common/times'
import type { NoteRecord } from '@/records/profile'
import { useAsk, toDelete } from '@/ui/ask'
import { CircularLoader } from '@/ui/CircularLoader'
import { refreshList } from '@/ui/data/lists'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { notePrivacyText } from './notePrivacy'

interface Props {
  note: NoteRecord
  isMyprofile: boolean
  onDeleted(): void
}

export function NotesItem({ note, isMyprofile, onDeleted }: Props) {
  const { id, title, message, privacy, time } = note
  const ask = useAsk()
  // The name given to refreshList is the first part of the key under which the Notes page holds
  // its list, so change both together.
  const deletion = useAction(() => deleteNoteApi(id), {
    saved: onDeleted,
    // A colleague may have deleted it already.
    undo: () => refreshList('notes'),
  })
  // Nothing is sent until the question has been answered with yes. While the deletion runs the
  // button is disabled and shows a loader, so it cannot be pressed again.
  async function remove() {
    const yes = await ask(toDelete('Delete Note', 'Are you sure you want to want to delete this note?'))
    if (yes) deletion.start()
  }
  // For students the privacy text is empty but still drawn: with the space shared out between two
  // children, it keeps the time on the right, where a single child would move to the left.
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <Text style={[text.strong, styles.title]}>{title}</Text>
        {!isMyprofile && (
          <Touchable
            style={styles.trash}
            disabled={deletion.busy}
            onPress={() => void remove()}
            accessibilityLabel={`Delete ${title}`}
          >
            {deletion.busy ? <CircularLoader /> : <Icon name="trash-outline" color={colors.danger} />}
          </Touchable>
        )}
      </View>
      <ViewMoreText text={message} numberOfLines={5} textStyle={text.body} />
      <View style={styles.foot}>
        <Text style={text.note}>{isMyprofile ? '' : `Privacy : ${notePrivacyText(privacy)}`}</Text>
        <View style={styles.time}>
          <Icon name="time-outline" size={14} color={colors.faint} />
          <Text style={text.note}>{getFullDateAndTime(time)}</Text>
        </View>
      </View>
    </View>
  )
}

/**
 * The negative margins let the full-sized touch area of the trash button reach into the card's
 * padding, so it neither makes the title line much taller nor pushes the icon away from the
 * corner.
 */
const styles = StyleSheet.create({
  card: {
    gap: space.s,
    marginHorizontal: space.l,
    marginVertical: space.xs,
    padding: space.l,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  top: { flexDirection: 'row', alignItems: 'flex-start' },
  title: { flex: 1 },
  trash: {
    width: touch,
    height: touch,
    marginTop: -10,
    marginRight: -12,
    marginBottom: -12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  foot: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: space.s },
  time: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
