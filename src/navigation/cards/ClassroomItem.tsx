/*
 * Connects a classroom record to its tile, supplying the opening move, the notification count and
 * the pin button. `memo` compares the `classroom` prop by reference, so a changed record must
 * arrive as a new object to be redrawn.
 */
import { memo } from 'react'
import type { ClassroomRecord } from '@/records/classroom'
import { notificationCount } from '@/ui/data/waiting'
import { useMoves } from '@/ui/navigation/useMoves'
import { ClassroomTile } from './ClassroomTile'
import { openClassroom } from './open'
import { PinButton } from './PinButton'
import { useClassroomPin } from './usePin'

/** A classroom of one's own. In a long list only those redraw that an event concerns. */
export const ClassroomItem = memo(function ClassroomItem({ classroom }: { classroom: ClassroomRecord }) {
  const moves = useMoves()
  // `pin.busy` blocks the button while `pin.start` is at work.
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
