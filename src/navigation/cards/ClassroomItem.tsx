import { memo } from 'react'
import type { ClassroomRecord } from '@/records/classroom'
import { useMoves } from '@/ui/navigation/useMoves'
import { ClassroomTile } from './ClassroomTile'
import { openClassroom } from './open'
import { PinButton } from './PinButton'
import { useClassroomPin } from './usePin'

/** Everything that waits in a classroom; unknown as long as one of the three is. */
export function notificationCount(classroom: ClassroomRecord): number | undefined {
  const { unseenMessages, notAttendedAssessments, notAttendedAssignments } = classroom
  const sum = Number(unseenMessages) + Number(notAttendedAssessments) + Number(notAttendedAssignments)
  return Number.isNaN(sum) ? undefined : sum
}

/** A classroom of one's own. In a long list only those redraw that an event concerns. */
export const ClassroomItem = memo(function ClassroomItem({ classroom }: { classroom: ClassroomRecord }) {
  const moves = useMoves()
  const pin = useClassroomPin(classroom)
  return (
    <ClassroomTile
      classroom={classroom}
      onPress={() => openClassroom(moves, classroom)}
      badge={{ icon: 'notifications', count: notificationCount(classroom), what: 'new' }}
      corner={<PinButton name={classroom.name} pinned={classroom.pin} busy={pin.busy} onPress={pin.start} />}
    />
  )
})
