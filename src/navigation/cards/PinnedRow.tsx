import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getEnterprise, useSession } from '@/core/session'
import { variables } from '@/core/theme'
import type { ClassroomRecord } from '@/records/classroom'
import type { FileRefRecord } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { Badge } from '@/ui/Badge'
import { colors, radius } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import type { AppNavigation } from '@/ui/navigation/routes'
import { Rating } from '@/ui/Rating'
import { Touchable } from '@/ui/Touchable'
import { getClassroomAuthor, getCourseAuthor, type Author } from './author'
import { AuthorLine } from './AuthorLine'
import { CardPicture } from './CardPicture'
import { LiveText } from './LiveText'
import { openClassroom, openCourse } from './open'
import { PinButton } from './PinButton'
import { useClassroomPin, useCoursePin } from './usePin'

interface Pinned {
  name?: string
  time?: string
  icon?: FileRefRecord
  stars?: number
  ratedUsers?: number
}

interface Props {
  record: Pinned
  author?: Author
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
      accessibilityLabel={record.name}
    >
      <View style={styles.picture}>
        <CardPicture icon={record.icon} name={record.name} time={record.time} letterSize={35} />
        {children}
      </View>
      <View style={styles.details}>
        <Text style={styles.name} numberOfLines={1}>
          {record.name}
        </Text>
        {author && <AuthorLine author={author} size={13} color="rgba(0,0,0,0.8)" />}
        <Rating rating={record.stars} ratedUsers={record.ratedUsers} />
      </View>
    </Touchable>
    <PinButton name={record.name} pinned busy={unpin.busy} onPress={unpin.start} dark />
    <Icon name="chevron-forward" size={22} color="#000" />
  </View>
)

export function PinnedClassroomRow({ classroom }: { classroom: ClassroomRecord }) {
  const navigation = useNavigation<AppNavigation>()
  const enterprise = useSession(getEnterprise)
  return (
    <PinnedRow
      record={classroom}
      author={getClassroomAuthor(classroom, enterprise)}
      unpin={useClassroomPin(classroom)}
      onPress={() => openClassroom(navigation, classroom)}
    >
      <View style={styles.live}>
        <LiveText live={classroom.broadcasting} />
      </View>
      {!!classroom.unseenMessages && (
        <View style={styles.unseen}>
          <Icon name="chatbox" size={13} color="#fff" />
          <Badge count={classroom.unseenMessages} />
        </View>
      )}
    </PinnedRow>
  )
}

export function PinnedCourseRow({ course }: { course: CourseRecord }) {
  const navigation = useNavigation<AppNavigation>()
  const { university } = useSession(getEnterprise)
  return (
    <PinnedRow
      record={course}
      author={university ? getCourseAuthor(course) : undefined}
      unpin={useCoursePin(course)}
      onPress={() => openCourse(navigation, course)}
    />
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 75,
    paddingRight: 4,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 75 },
  picture: { width: 90, alignSelf: 'stretch', borderRadius: radius.m, overflow: 'hidden' },
  details: { flex: 1, gap: 3, paddingHorizontal: 10, paddingVertical: 6 },
  name: { fontSize: 17, lineHeight: 22, fontWeight: 'bold', color: '#000' },
  live: { position: 'absolute', top: 5, left: 5 },
  unseen: { position: 'absolute', right: 5, bottom: 5, flexDirection: 'row', alignItems: 'center', gap: 2 },
})
