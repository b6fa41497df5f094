/*
 * Draws pinned classrooms and courses as rows with a shared layout. `PinnedRow` handles the
 * picture, name, rating and unpin button, while the two exported components supply the author, the
 * opening move and the pin action. A classroom row also puts its live mark and unseen messages on
 * the picture. The action's `busy` flag goes to both the row and its button, so neither responds
 * during unpinning.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/common/theme'
import { useInstitution } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import type { FileRefRecord } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { colors, radius } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Rating } from '@/ui/Rating'
import { Touchable } from '@/ui/Touchable'
import { useMoves } from '@/ui/navigation/useMoves'
import { getClassroomAuthor, getCourseAuthor } from './author'
import { AuthorLine } from './AuthorLine'
import { CardPicture } from './CardPicture'
import { LiveText } from './LiveText'
import { openClassroom, openCourse } from './open'
import { PinButton } from './PinButton'
import { useClassroomPin, useCoursePin } from './usePin'
import { CardBadge } from './CardBadge'

/**
 * The fields that the row reads from either kind of record; both records fit without conversion.
 */
interface Pinned {
  name?: string
  time?: string
  icon?: FileRefRecord
  stars?: number
  ratedUsers?: number
}

interface Props {
  record: Pinned
  /** The line below the name. */
  author?: ReactNode
  /**
   * The action from `useClassroomPin` or `useCoursePin`. Those hooks choose the request by the
   * record's own `pin`, while the button here always says "Unpin", so the record must have `pin`
   * set.
   */
  unpin: { busy: boolean; start(): void }
  onPress(): void
  /** On the picture. */
  children?: ReactNode
}

/** A pinned record on its page; while it is being unpinned it can't be opened. */
const PinnedRow = ({ record, author, unpin, onPress, children }: Props) => (
  <View style={styles.row}>
    <Touchable
      style={styles.open}
      pressed="shade"
      android_ripple={{ color: variables.primaryColor }}
      onPress={onPress}
      disabled={unpin.busy}
    >
      <View style={styles.picture}>
        <CardPicture icon={record.icon} name={record.name} time={record.time} letterSize={35} />
        {children}
      </View>
      <View style={styles.details}>
        <Text style={styles.name} numberOfLines={1}>
          {record.name}
        </Text>
        {author}
        <Rating rating={record.stars} ratedUsers={record.ratedUsers} />
      </View>
      <Icon name="chevron-forward" size={22} color="#000" />
    </Touchable>
    <View style={styles.pin}>
      <PinButton name={record.name} pinned busy={unpin.busy} onPress={unpin.start} dark />
    </View>
  </View>
)

/**
 * The author's line is larger than on a tile: size 14 gives a line height of 19. The hooks called
 * among the props run in each render, as there is no return before them.
 */
export function PinnedClassroomRow({ classroom }: { classroom: ClassroomRecord }) {
  const moves = useMoves()
  const enterprise = useInstitution()
  return (
    <PinnedRow
      record={classroom}
      author={
        <AuthorLine author={getClassroomAuthor(classroom, enterprise)} size={14} textStyle={styles.author} />
      }
      unpin={useClassroomPin(classroom)}
      onPress={() => openClassroom(moves, classroom)}
    >
      <View style={styles.live}>
        <LiveText live={classroom.broadcasting} />
      </View>
      <View style={styles.unseen}>
        <CardBadge icon="chatbox" count={classroom.unseenMessages} />
      </View>
    </PinnedRow>
  )
}

/**
 * Passing `moves.goTo` replaces the default `push` of `openCourse`, so an open course page is
 * returned to instead of stacked again. The author is left out when the institution has no
 * `university` value.
 */
export function PinnedCourseRow({ course }: { course: CourseRecord }) {
  const moves = useMoves()
  const { university } = useInstitution()
  return (
    <PinnedRow
      record={course}
      author={
        !!university && <AuthorLine author={getCourseAuthor(course)} size={12} textStyle={styles.author} />
      }
      unpin={useCoursePin(course)}
      onPress={() => openCourse(moves, course, moves.goTo)}
    />
  )
}

/**
 * The numbers for the right side belong together. The chevron of 22 and the padding of 4 put the
 * pin 26 from the edge; the details keep 48 free for its target of 45. If one changes, the name
 * may run under the button.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 75,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 75, paddingRight: 4 },
  // The row opens around it.
  pin: { position: 'absolute', right: 26 },
  picture: { width: 90, alignSelf: 'stretch', borderRadius: radius.m, overflow: 'hidden' },
  details: { flex: 1, gap: 3, paddingLeft: 10, paddingRight: 48, paddingVertical: 6 },
  name: { fontSize: 17, lineHeight: 22, fontWeight: 'bold', color: '#000' },
  author: { color: 'rgba(0,0,0,0.8)' },
  live: { position: 'absolute', top: 5, left: 5 },
  unseen: { position: 'absolute', right: 5, bottom: 5 },
})
