/*
 * Chooses the one row that fits the state of a classroom's live class, and gives it the actions of
 * useLiveClass. The order of the checks matters: being inside comes first, then a running class,
 * then the right to teach, and whoever is left is asked to wait.
 */
import { mayInClassroom } from '@/core/user/rights'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { useWords } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import { Button } from '@/ui/Button'
import { LiveRow } from './LiveRow'
import { useLiveClass } from './useLiveClass'

/** How the classroom's live class stands, and the way into it. */
export function LiveClassroomHeader({ classroom }: { classroom: ClassroomRecord }) {
  const { broadcasting, broadcastingAdminID, role } = classroom
  const words = useWords()
  const live = useLiveClass(classroom)
  // Must come before the check of broadcasting: somebody already inside would otherwise be offered
  // Join again instead of the way back to the full screen.
  if (live.isInside) {
    return (
      <LiveRow
        title={`This ${words.classroom_small} is live now.`}
        onPress={() => ClassroomPageObservables.triggerLiveClassFullScreenObservable(true)}
      />
    )
  }
  // Everybody outside may join, whatever the role; Stop appears only for the user whose id is the
  // record's broadcastingAdminID, so another tutor sees Join alone.
  if (broadcasting) {
    return (
      <LiveRow title={`${words.classroom} is live now`}>
        <Button small title="Join" onPress={live.join} />
        {sameId(broadcastingAdminID ?? '', auth.id ?? '') && (
          <Button small kind="danger" title="Stop" busy={live.stop.busy} onPress={() => live.stop.start()} />
        )}
      </LiveRow>
    )
  }
  if (mayInClassroom(role, 'teach')) {
    return (
      <LiveRow
        title="Start Live Class"
        words={`Only students in your ${words.classroom_small} can join your live class.`}
      >
        <Button small title="Go Live" onPress={() => void live.start()} />
      </LiveRow>
    )
  }
  return (
    <LiveRow
      title={`This ${words.classroom_small} is not live now.`}
      words="Please wait for the tutor to start the live class."
    />
  )
}
