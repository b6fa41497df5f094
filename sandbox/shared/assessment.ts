import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import type { World } from '../kernel/world'
import { assessments, totalOf, type Assessment, type Participation } from '../seed/assessments'
import { classrooms } from '../seed/classrooms'
import type { Person } from '../seed/people'
import { enterClassroom, tellClassroom } from './classroom'
import { viewContact } from './people'

/** An assessment of a classroom, for members in one of these roles. */
export function findAssessment(call: Call, classroom: number, id: number, ...roles: string[]): Assessment {
  enterClassroom(call, classroom, ...roles)
  const assessment = assessments(call.world).need(id, 'Assessment not found')
  return assessment.channelID === classroom ? assessment : refuse(404, 'Assessment not found')
}

export const viewParticipant = (world: World, { user, ...fields }: Participation) => ({
  user: viewContact(world, user),
  ...fields,
})

const isStudent = (world: World, classroom: number, user: number) =>
  members(world).get('classroom', classroom, user)?.role === 'FOLLOWER'

function plain(assessment: Assessment) {
  const { participants, createdBy: _, totalScore: __, ...fields } = assessment
  return {
    ...fields,
    total: totalOf(assessment),
    participants: participants.length,
    // How a student stands is for the student's own list to say.
    participated: false,
    absent: false,
    result: undefined,
  }
}

/** Students see how they stand themselves, and the right answers only once they have given theirs. */
export function viewAssessment(world: World, assessment: Assessment, viewer: Person) {
  const { participants } = assessment
  const shown = plain(assessment)
  if (!isStudent(world, assessment.channelID, viewer.id)) return shown
  const taken = participants.find(({ user }) => user === viewer.id)
  // Whoever may hand in again starts anew, also when the others are done.
  const isOpenAgain = !!taken?.resubmit && taken.resubmit > world.time()
  const own = isOpenAgain ? undefined : taken
  return {
    ...shown,
    ...(isOpenAgain ? { status: 'publish' } : {}),
    questions: own ? shown.questions : shown.questions.map(({ answer: ___, ...question }) => question),
    participated: !!own && !own.absent && (assessment.external || own.answers.length > 0),
    absent: !!own?.absent,
    result: own && viewParticipant(world, own),
  }
}

/** What students can see of it at all. */
export const isOpen = ({ status }: Assessment) => status === 'publish' || status === 'completed'

/** The same plain record for everybody, without how a student stands; how many tests wait for one may have changed. */
export function tellAssessment(world: World, assessment: Assessment, gone = false) {
  const readers = members(world)
    .in('classroom', assessment.channelID)
    .map(({ user }) => user)
    .filter((user) => isOpen(assessment) || !isStudent(world, assessment.channelID, user))
  tell(world, readers, 'classroom_assessment', () => ({ questionaire: plain(assessment), delete: gone }))
  const classroom = classrooms(world).get(assessment.channelID)
  if (classroom && isOpen(assessment)) tellClassroom(world, classroom)
}

/** Tells the staff how a student now stands. */
export function tellParticipant(world: World, { id, channelID }: Assessment, participant: Participation) {
  const staff = members(world)
    .in('classroom', channelID)
    .filter(({ role }) => role !== 'FOLLOWER')
    .map(({ user }) => user)
  tell(world, staff, 'classroom_assessment_participant', () => ({
    questionaireID: id,
    participant: viewParticipant(world, participant),
  }))
}

/** Opens what was scheduled for a time that has come. */
export function openScheduled(world: World) {
  const now = world.time()
  for (const assessment of assessments(world).where(({ status }) => status === 'schedule')) {
    if (!assessment.pTime || assessment.pTime > now) continue
    assessment.status = 'publish'
    tellAssessment(world, assessment)
  }
}
