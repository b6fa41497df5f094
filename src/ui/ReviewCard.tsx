/*
 * Draws one review as a card: its author, stars, message and time, with a delete button where the
 * caller passes `deletion`. The card holds no state of its own. A press on the button asks for
 * confirmation first, and only a yes calls `deletion.start`; the caller then reports progress
 * through `deletion.busy`, which swaps the icon for a loader and blocks further presses.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getFullDateAndTime } from '@/core/common/times'
import { useAsk, toDelete } from './ask'
import { Avatar } from './Avatar'
import { CircularLoader } from './CircularLoader'
import { colors, space, text, touch } from './design'
import { Icon } from './Icon'
import { fullName, type Person } from './people/PersonRow'
import { StarStrip } from './StarStrip'
import { Touchable } from './Touchable'
import { ViewMoreText } from './ViewMoreText'

interface Props {
  /**
   * Each part may be missing. Without an author an empty view takes the room of the name, which
   * keeps the delete button at the right edge.
   */
  review: { author?: Person; stars?: number; message?: string; time?: string }
  /** For those who may see the author's profile. */
  onOpenAuthor?(): void
  /** For those who may delete the review; it is asked for here. */
  deletion?: { busy: boolean; start(): void }
}

/** What somebody thinks of a course or a tutor. */
export function ReviewCard({ review, onOpenAuthor, deletion }: Props) {
  const { author, stars, message, time } = review
  const ask = useAsk()
  // Waits for the answer, so nothing is deleted while the question is open; any falsy answer ends
  // here without a call.
  async function remove() {
    const yes = await ask(toDelete('Delete Review', 'Do you really want to delete this review?'))
    if (yes) deletion?.start()
  }
  // The author's row can be pressed only if `onOpenAuthor` is given. The thumbnail merely decides
  // whether there is a picture: the address passed to `Avatar` is that of the original file.
  return (
    <View style={styles.item}>
      <View style={styles.top}>
        {author ? (
          <Touchable style={styles.author} disabled={!onOpenAuthor} onPress={onOpenAuthor}>
            <Avatar uri={author.profilePic?.thumbnail && author.profilePic.originalFile} size={32} />
            <Text style={[text.strong, styles.name]} numberOfLines={1}>
              {fullName(author)}
            </Text>
          </Touchable>
        ) : (
          <View style={styles.name} />
        )}
        {deletion && (
          <Touchable
            style={styles.trash}
            onPress={() => void remove()}
            disabled={deletion.busy}
            accessibilityLabel="Delete review"
          >
            {deletion.busy ? <CircularLoader /> : <Icon name="trash-outline" color={colors.danger} />}
          </Touchable>
        )}
      </View>
      <StarStrip stars={stars} />
      <ViewMoreText text={message} numberOfLines={5} textStyle={styles.message} />
      <View style={styles.time}>
        <Icon name="time-outline" size={14} color={colors.faint} />
        <Text style={text.note}>{getFullDateAndTime(time)}</Text>
      </View>
    </View>
  )
}

/**
 * The negative margins of `trash` let its full touch size count as 8 less in height, so it doesn't
 * make the row taller than its minimum of `touch - 4`.
 */
const styles = StyleSheet.create({
  item: { gap: space.s, padding: space.l, paddingTop: space.m, backgroundColor: colors.surface },
  top: { flexDirection: 'row', alignItems: 'center', minHeight: touch - 4 },
  author: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: 36 },
  name: { flex: 1 },
  trash: {
    width: touch,
    height: touch,
    marginVertical: -4,
    marginRight: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  message: { fontSize: 15, lineHeight: 21, color: colors.ink },
  time: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
})
