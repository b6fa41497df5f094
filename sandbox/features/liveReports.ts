/*
 * Reports on the broadcast sessions of an organisation in two ways: a paged list for a range of
 * dates, and a PDF with the participants of one session. Both reach a session's organisation
 * through its classroom and that classroom's course. Both then build on view, which turns a
 * session into the record that the list sends and the PDF takes its names from.
 */
import type { Call } from '../kernel/call'
import { day } from '../kernel/clock'
import { members } from '../kernel/members'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { pdfReport } from '../kernel/report'
import { service } from '../kernel/router'
import { classrooms } from '../seed/classrooms'
import { courses } from '../seed/courses'
import { organizations } from '../seed/organizations'
import { sessions, type Session } from '../seed/sessions'
import { viewPerson } from '../shared/people'

function needStaff({ world, user }: Call, organization: number) {
  organizations(world).need(organization, 'Organization not found')
  const isStaff = user.role !== 'USER' || !!members(world).get('organization', organization, user.id)
  if (!isStaff) refuse(403, 'Access denied')
}

/**
 * Undefined when no course is found. The list then leaves the session out, as undefined equals no
 * number.
 */
const organizationOf = ({ world }: Call, { classroomID }: Session) =>
  courses(world).get(classrooms(world).get(classroomID)?.courseID ?? 0)?.organization

/**
 * The tutor comes first, and a participant whose id plus the session's id divides by four is
 * listed twice: in session 6, user 10 gives 16 and appears again, user 11 gives 17 and does not.
 */
function view({ world }: Call, session: Session) {
  const { id, classroomID, tutor, startTime, endTime, duration, present, platform } = session
  const host = viewPerson(world, tutor)
  // A lost connection brings somebody in twice.
  const visits = [tutor, ...present, ...present.filter((user) => (user + id) % 4 === 0)]
  return {
    id,
    channelName: classrooms(world).get(classroomID)?.name,
    startTime,
    endTime,
    duration,
    broadcasterFName: host.firstName,
    broadcasterLName: host.lastName,
    platform,
    participants: visits.map((user) => {
      const { firstName, lastName } = viewPerson(world, user)
      return { participantID: user, firstName, lastName }
    }),
  }
}

service('classroom-service', {
  'POST /v1/enterprise/{enterprise}/broadcast/report/:index/:size': (call, at) => {
    const organization = Number(call.query.get('organizationID'))
    needStaff(call, organization)
    // The end date counts in full: a day is added below and the bound is exclusive, so an end at
    // midnight of the 5th takes in sessions until just before midnight of the 6th.
    const [start, end] = [call.when(call.text('startDate')), call.when(call.text('endDate'))]
    const held = sessions(call.world)
      .where((session) => organizationOf(call, session) === organization)
      .filter(({ startTime }) => {
        // Stored times carry no zone; the Z has them read as UTC instead of the server's local
        // time.
        const time = Date.parse(`${startTime}Z`)
        return time >= start.getTime() && time < end.getTime() + day
      })
    return page(
      held.toSorted((a, b) => b.startTime.localeCompare(a.startTime)),
      at,
      (session) => view(call, session),
    )
  },
  'POST /v1/broadcast/:id/report/pdf': (call, { id }) => {
    const session = sessions(call.world).need(id, 'Report not found')
    const organization = organizationOf(call, session)
    const role = members(call.world).get('classroom', session.classroomID, call.user.id)?.role
    // A classroom role other than FOLLOWER is enough by itself. The 404 for a missing organisation
    // is reached just by those who must prove to be staff.
    if (!role || role === 'FOLLOWER') needStaff(call, organization ?? refuse(404, 'Report not found'))
    const { channelName, participants } = view(call, session)
    // The set folds the repeated visits from view into one line.
    const names = new Set(participants.map(({ firstName, lastName }) => `${firstName} ${lastName}`))
    return pdfReport(`${channelName}, ${session.startTime.slice(0, 10)}`, [
      `Participants: ${names.size}`,
      '',
      ...[...names].map((name, place) => `${place + 1}. ${name}`),
    ])
  },
})
