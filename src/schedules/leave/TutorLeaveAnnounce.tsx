import { useState } from 'react'
import { byStart, loadDay, useDay } from '@/schedules/day/useDay'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { useMoves } from '@/ui/navigation/useMoves'
import { AnnounceLeave } from './AnnounceLeave'
import { LeaveDetails } from './LeaveDetails'

/** The user's leave on a day of their calendar: to be announced, or as it was. */
export function TutorLeaveAnnounce({ route }: ScreenProps<'TutorLeaveAnnounce'>) {
  const moves = useMoves()
  const { date, day, isForEdit } = route.params
  const [year, month] = date.split('-').map(Number) as [number, number]
  const held = useDay({ year, month, day })
  // What is announced or cancelled here changes the day while the page is still closing.
  const [first] = useState(held)
  const leave = () => moves.close()
  if (!isForEdit) {
    return (
      <AnnounceLeave
        date={date}
        schedules={byStart(first?.events ?? [])}
        newest={() => loadDay({ year, month, day })}
        leave={leave}
      />
    )
  }
  const announced = first?.myLeaveInfo
  if (!announced) return <Notice icon="calendar-outline" text="Not Available" />
  return <LeaveDetails date={date} announced={announced} leave={leave} />
}
