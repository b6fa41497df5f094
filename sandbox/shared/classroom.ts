/*
 * Turns a stored classroom into the object that one person receives, guards entry to it, and sends
 * changes to its members. The view depends on the viewer's memberships in both the classroom and
 * its course, so tellClassroom builds it afresh for each recipient instead of sharing one object.
 * enterClassroom gives back the stored classroom, not the view, once role and course access have
 * been checked.
 */
import { seedFile } from '../kernel/files'
import type { Call } from '../kernel/call'
import { day } from '../kernel/clock'
import { members, needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { tell } from '../kernel/realtime'
import type { World } from '../kernel/world'
import { assessments } from '../seed/assessments'
import { assignments } from '../seed/assignments'
import { classroomChat } from '../seed/chats'
import { classrooms, type Classroom } from '../seed/classrooms'
import { courses } from '../seed/courses'
import type { Person } from '../seed/people'
import { file, organizerOf, viewCreator } from './people'

/** A classroom as one person sees it. */
export function viewClassroom(world: World, classroom: Classroom, viewer?: Person) {
  // These three leave the spread because they go out in another form: picture as icon, createdBy
  // as createdUser, and broadcast flattened over the idle defaults further down, which is why its
  // spread must come after them.
  const { picture, createdBy, broadcast, ...fields } = classroom
  // Stays undefined for somebody who does not belong here; the view then falls back to GUEST,
  // unpinned and no unseen messages.
  const member = members(world).get('classroom', classroom.id, viewer?.id)
  const course = courses(world).get(classroom.courseID)
  const all = members(world).in('classroom', classroom.id)
  // Archived members are left out: three followers of whom one is archived count as 2.
  const count = (wanted: string) => all.filter(({ role, archive }) => role === wanted && !archive).length
  return {
    ...fields,
    tutorPaymentPerClass: member && member.role !== 'FOLLOWER' ? fields.tutorPaymentPerClass : undefined,
    archive: member?.archive ?? classroom.archive ?? '',
    icon: file(picture && (picture.includes('/') ? picture : seedFile(picture))),
    createdUser: viewCreator(world, createdBy),
    organization: organizerOf(world, course?.organization),
    course: course && { id: course.id, name: course.name },
    role: member?.role ?? 'GUEST',
    pin: !!member?.pinned,
    paymentPlan: course?.paymentPlan,
    coursePlan: members(world).get('course', classroom.courseID, viewer?.id)?.plan,
    broadcasting: !!broadcast,
    broadcastID: '',
    broadcastingAdminID: 0,
    jitsiBroadcasterID: '',
    liveClassHosts: [],
    ...broadcast,
    subscribers: count('FOLLOWER'),
    followers: count('FOLLOWER'),
    totalBroadcasters: count('BROADCASTER'),
    subscriber: count('FOLLOWER'),
    tutor: count('BROADCASTER'),
    unseenMessages: (viewer && member && classroomChat(world, classroom.id).unseen.get(viewer.id)) ?? 0,
    notAttendedAssessments:
      member?.role === 'FOLLOWER'
        ? assessments(world).where(
            ({ channelID, status, external, participants }) =>
              channelID === classroom.id &&
              status === 'publish' &&
              !external &&
              participants.every(({ user }) => user !== viewer?.id),
          ).length
        : 0,
    notAttendedAssignments: assignments(world).where(({ classroomID, online, students }) => {
      // Gives a falsy value for another classroom, for work that is not online, and for a viewer
      // who is not on the assignment's list, so none of these count as missed.
      const own = classroomID === classroom.id && online && students.find(({ user }) => user === viewer?.id)
      return !!own && !own.submission && !own.absent
    }).length,
  }
}

/** The classroom, for its members only, and only while their access lasts. */
export function enterClassroom(call: Call, id: number, ...roles: string[]): Classroom {
  const { world, user } = call
  const classroom = classrooms(world).need(id, 'Classroom not found')
  needRole(call, 'classroom', id, ...roles)
  // The time limit sits on the plan of the course membership, not on the classroom's. Without a
  // plan or a disable time there is no limit.
  const ends = members(world).get('course', classroom.courseID, user.id)?.plan?.disableAccess?.nextDisableTime
  // The stored time carries no zone, so the Z makes it read as UTC. Access lasts one `day` beyond
  // the stored end.
  if (ends && Date.parse(`${ends}Z`) + day < world.now().getTime()) refuse(403, 'Your access has ended')
  return classroom
}

/**
 * Takes in every role and archived members too, unlike the counts in viewClassroom.
 */
export const membersOf = (world: World, classroom: Classroom) =>
  members(world)
    .in('classroom', classroom.id)
    .map(({ user }) => user)

/** Tells these people, or all members, that a classroom has changed or is gone. */
export function tellClassroom(world: World, classroom: Classroom, users?: number[], gone = false) {
  // Only a missing list falls back to the members; an empty list reaches nobody. Members are read
  // at this moment, so people already removed must be passed in `users` to hear of it.
  tell(world, users ?? membersOf(world, classroom), 'classrooms', (viewer) => ({
    channel: viewClassroom(world, classroom, viewer),
    collegeClassroomID: classroom.collegeClassroomID,
    delete: gone,
  }))
}
