import { useNavigation } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import { deleteCourseReviewApi } from '@/api/reviews'
import { opensProfiles } from '@/courses/opensProfiles'
import { getCourse } from '@/core/cache'
import { CourseRole } from '@/core/enums'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/ids'
import { auth } from '@/core/session'
import { getFullDateAndTime } from '@/core/times'
import type { CourseRecord } from '@/records/course'
import type { CourseReviewRecord } from '@/records/coursePage'
import { useAsk } from '@/ui/ask'
import { Avatar } from '@/ui/Avatar'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { fullName } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { pageObservable } from './pageObservable'
import { StarStrip } from './StarStrip'

/** One review; its author and the administrators can delete it. */
export function ReviewItem({ review, course }: { review: CourseReviewRecord; course: CourseRecord }) {
  const { id, author = {}, stars, message, time } = review
  const { profilePic } = author
  const navigation = useNavigation<AppNavigation>()
  const ask = useAsk()
  const isOwn = author.id !== undefined && sameId(author.id, auth.id ?? '')
  const deletion = useAction(() => deleteCourseReviewApi(id), {
    said: 'Review deleted',
    saved() {
      pageObservable.triggerMessageObservable({
        delete: true,
        message: { courseId: course.id, message: review },
      })
      if (isOwn)
        observables.triggerCourseObservable({
          delete: false,
          course: { ...(getCourse(course.id) ?? course), myReview: '' },
        })
    },
  })
  async function remove() {
    const yes = await ask({
      title: 'Delete Review',
      text: 'Do you really want to delete this review?',
      icon: 'trash',
      tone: 'danger',
      yes: 'Delete',
      no: 'Cancel',
    })
    if (yes) deletion.start()
  }
  return (
    <View style={styles.item}>
      <View style={styles.top}>
        <Touchable
          style={styles.author}
          disabled={author.id === undefined || !opensProfiles(course.role)}
          onPress={() => push(navigation, 'UserProfilePublicView', { user: author.id! })}
        >
          <Avatar uri={profilePic?.thumbnail && profilePic.originalFile} size={32} />
          <Text style={[text.strong, styles.name]} numberOfLines={1}>
            {fullName(author)}
          </Text>
        </Touchable>
        {(course.role === CourseRole.ADMIN || isOwn) && (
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
