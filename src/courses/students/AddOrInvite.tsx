/*
 * Offers two ways of bringing students into a course, behind one row that opens a sheet. Whichever
 * is tapped, one shared action first fetches the course's limit and its present number of
 * students. With places left, adding leads on to the 'AddCourseStudents' screen and inviting opens
 * `InviteSheet`; with none, a warning appears instead.
 */
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { getmaxSubscribersAllowedDetailsApi } from '@/api/courseStudents'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import { AddRow } from '@/ui/AddRow'
import { useAsk } from '@/ui/ask'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Sheet } from '@/ui/Sheet'
import { Touchable } from '@/ui/Touchable'
import { InviteSheet } from './InviteSheet'

type Way = 'add' | 'invite'
const ways: { way: Way; title: string; icon: IconName }[] = [
  { way: 'add', title: 'Add Students', icon: 'person-add-outline' },
  { way: 'invite', title: 'Invite Student', icon: 'mail-outline' },
]

/** Brings students into a course as long as it has free places. */
export function AddOrInvite({ courseId, onAdd }: { courseId: Id; onAdd(): void }) {
  const moves = useMoves()
  const ask = useAsk()
  const [isChoosing, setIsChoosing] = useState(false)
  const [isInviting, setIsInviting] = useState(false)
  // Both rows share one action, whose busy flag alone cannot tell which of them should show the
  // loader.
  const [asked, setAsked] = useState<Way>()
  const { course_small } = useWords()
  // The request has no use for the way; it is a parameter so that `start(way)` can pass it on to
  // `opens`.
  const checking = useAction((_way: Way) => getmaxSubscribersAllowedDetailsApi(courseId), {
    // Until then the sheet stays open, so the loader in the tapped row can be seen.
    done: () => setIsChoosing(false),
    opens({ maxStudents, students }, way) {
      // A limit of 30 with 28 students leaves 2, which the next screen gets as
      // `maxAllowedStudents`.
      const places = maxStudents - students
      // Written this way so that a missing number counts as full: the difference is then NaN, for
      // which `places <= 0` would be false and let the student through. A course with 32 of 30
      // gives -2 and ends here as well.
      if (!(places > 0)) {
        void ask({
          title: 'Maximum Students Reached',
          text: `Maximum number of students for this ${course_small} has been reached.`,
          more: `If you want to add more students, please untick “Limit Number of Students” or increase the students limit from the ${course_small} details.`,
          icon: 'warning-outline',
          tone: 'warning',
          yes: 'OK',
        })
      } else if (way === 'invite') setIsInviting(true)
      else {
        // The caller hears of adding before the screen changes. Neither an invitation nor a full
        // course calls `onAdd`.
        onAdd()
        moves.goTo('AddCourseStudents', { courseID: courseId, maxAllowedStudents: places })
      }
    },
  })
  return (
    <>
      <AddRow verb="Add/Invite" noun="Students" style={styles.add} onPress={() => setIsChoosing(true)} />
      <Sheet visible={isChoosing} title="Add/Invite Students" onClose={() => setIsChoosing(false)}>
        {ways.map(({ way, title, icon }) => (
          <Touchable
            key={way}
            style={styles.row}
            pressed="shade"
            disabled={checking.busy}
            onPress={() => {
              // Noted together with the start, so the loader shows in the right row at once. As
              // both rows are disabled during the check, a second tap cannot move it.
              setAsked(way)
              checking.start(way)
            }}
          >
            <Icon name={icon} color={colors.soft} />
            <Text style={[text.body, styles.title]}>{title}</Text>
            {checking.busy && asked === way ? (
              <CircularLoader />
            ) : (
              <Icon name="chevron-forward" size={20} color={colors.faint} />
            )}
          </Touchable>
        ))}
      </Sheet>
      <InviteSheet courseId={courseId} visible={isInviting} onClose={() => setIsInviting(false)} />
    </>
  )
}

const styles = StyleSheet.create({
  add: { paddingHorizontal: space.l },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 48 },
  title: { flex: 1 },
})
