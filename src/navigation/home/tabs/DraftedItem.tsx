/*
 * Shows one draft with its author and the time it was created, and lets the user open or delete
 * it. Deleting runs in steps: the trash button asks first, a yes starts the request, and once that
 * has succeeded an event tells the rest of the app. The card doesn't remove itself; the list of
 * drafts listens for that event. The user's role in the course decides whether the trash button is
 * there and whether the other button says edit or view.
 */
import { mayInCourse } from '@/core/user/rights'
import { StyleSheet, Text, View } from 'react-native'
import { deleteDraftedCourseApi } from '@/api/courseDrafts'
import { CourseRole } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { getDayV1, getTimeV1 } from '@/core/common/times'
import { useWords } from '@/core/user/me'
import { orgAvatar } from '@/images'
import type { CourseRecord } from '@/records/course'
import { useAsk } from '@/ui/ask'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'

/** The card of a course that is still being written. */
export function DraftedItem({ course }: { course: CourseRecord }) {
  const moves = useMoves()
  const ask = useAsk()
  const { id, name, time, role, organization, createdUser } = course
  const word = useWords().course
  const deletion = useAction(() => deleteDraftedCourseApi(id), {
    // Sent after the server has deleted the draft. The list of drafts takes up events whose course
    // isn't published, so isCoursePublished must be false here or the card would stay. The home
    // tabs ignore it because of the delete flag.
    saved: () =>
      observables.triggerDraftedCourseObservable({ course, delete: true, isCoursePublished: false }),
  })
  // Waits for the answer to the dialog; anything but a yes leaves the draft as it is. The trash
  // button is disabled while a deletion runs, so a second one can't be started from it.
  const askToDelete = async () => {
    const yes = await ask({
      title: `Delete ${word}`,
      text: `Are you sure you want to delete '${name}'?`,
      icon: 'trash-outline',
      tone: 'danger',
      yes: 'Delete',
      no: 'Cancel',
    })
    if (yes) deletion.start()
  }
  // Editing and viewing open the same page with the same parameters; the card changes just the
  // icon and the title of the button.
  const onEditButtonClicked = () => moves.push('CreateCourse', { courseId: id, loadCourseData: true })
  const mayOnlyRead = role === CourseRole.ANALYST
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <Avatar name={name} time={time} size={60} corner={radius.m} />
        <View style={styles.texts}>
          <Text style={text.strong} numberOfLines={1}>
            {name}
          </Text>
          <View style={styles.by}>
            <Avatar
              uri={
                (organization?.profilePic ?? (organization ? undefined : createdUser?.profilePicture))
                  ?.thumbnail
              }
              instead={organization ? orgAvatar : undefined}
              size={22}
            />
            <Text style={styles.author} numberOfLines={1}>
              {organization?.name ?? `${createdUser?.firstName ?? ''} ${createdUser?.lastName ?? ''}`}
            </Text>
          </View>
        </View>
        {mayInCourse(role, 'administer') && (
          <Touchable
            style={styles.delete}
            disabled={deletion.busy}
            onPress={() => void askToDelete()}
            accessibilityLabel={`Delete ${name}`}
          >
            <Icon name="trash-outline" color={colors.danger} />
          </Touchable>
        )}
      </View>
      <View style={styles.foot}>
        <View style={styles.texts}>
          <Text style={[text.note, styles.italic]}>Created On :</Text>
          <Text style={text.note}>{`${getDayV1(time)}, ${getTimeV1(time)}`}</Text>
        </View>
        <Button
          small
          kind="outline"
          icon={mayOnlyRead ? 'eye-outline' : 'pencil'}
          title={mayOnlyRead ? 'View' : `Edit ${word}`}
          onPress={onEditButtonClicked}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.m, backgroundColor: colors.surface, ...shadow.card },
  top: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m },
  texts: { flex: 1, gap: 2 },
  by: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  author: { ...text.small, flex: 1 },
  delete: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  italic: { fontStyle: 'italic' },
})
