/*
 * Lists the absentees of a session and lets chosen ones be marked present, for the whole session
 * or a part of it. `SessionPeople` runs the choosing and asks back for the correction, which is
 * put together from the stays held here. The page around it feeds in the report from
 * `useCorrected`.
 */
import { useState } from 'react'
import { clockText } from '@/core/common/times'
import type { Id } from '@/records/common'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { wholeSession, type Stay } from './corrections'
import { SessionPeople, type SessionListProps } from './SessionPeople'
import { StayFields } from './StayFields'
import { useCorrected } from './useCorrected'

/** Who missed a class. Whoever was there after all was there from the beginning to the end, or a part of it. */
export function Absentees({ report, role }: SessionListProps) {
  const session = wholeSession(report)
  // Holds only stays that were edited, by student. They outlast a student being unchosen and are
  // emptied once a correction is through.
  const [stays, setStays] = useState<Readonly<Record<string, Stay>>>({})
  // Falls back to the whole session, so a student chosen without touching the times is sent with
  // its start and end.
  const stayOf = (id: Id) => stays[String(id)] ?? session
  return (
    <SessionPeople
      report={report}
      role={role}
      people={(report.absentees ?? []).map((student) => ({ ...student, id: student.studentID }))}
      empty="No Absentees"
      action="Mark as Present"
      correction={(chosen) => ({
        absentStudents: [],
        presentStudents: chosen.map(({ id }) => ({
          studentID: id,
          start: clockText(stayOf(id).start),
          end: clockText(stayOf(id).end),
        })),
      })}
      corrected={() => setStays({})}
      more={({ id }, isChosen) =>
        isChosen && (
          <StayFields
            stay={stayOf(id)}
            session={session}
            onChange={(stay) => setStays((held) => ({ ...held, [String(id)]: stay }))}
          />
        )
      }
    />
  )
}

export function AttendanceAbsentees({ route }: ScreenProps<'AttendanceAbsentees'>) {
  const report = useCorrected(route.params.attendanceReport)
  return (
    <Screen title="Absentees">
      <Absentees report={report} role={route.params.role} />
    </Screen>
  )
}
