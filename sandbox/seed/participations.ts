/*
 * Gives three classrooms the same four activities and scores their students in each. The students
 * come from the memberships, and the points are computed from user id and position, so they don't
 * vary between runs.
 */
import { members } from '../kernel/members'
import { table } from '../kernel/table'
import { classrooms } from './classrooms'

/** How the students of a classroom took part in something, in points. */
export interface Participation {
  id: number
  classroomID: number
  title: string
  description?: string
  time: string
  total: number
  scores: { user: number; score: number }[]
}

const lines: [title: string, total: number, description?: string][] = [
  [
    'Group work: a bridge of spaghetti',
    20,
    'Each group built a bridge. Points for the plan, the bridge and the load that it carried before it broke.',
  ],
  ['Mental arithmetic, round one', 10],
  ['Presentation: famous proofs', 15, 'Five minutes each, with one question from the class.'],
  ['Homework discussion', 5, 'Whoever explained a solution at the board.'],
]

export const participations = table<Participation>((world) =>
  [501, 502, 505].flatMap((classroomID, group) => {
    // Only followers get a score; the list is read once and shared by the classroom's activities.
    const students = members(world)
      .in('classroom', classroomID)
      .filter(({ role }) => role === 'FOLLOWER')
    return lines.map(([title, total, description], at) => ({
      id: 8_000 + group * 10 + at,
      classroomID: classrooms(world).need(classroomID, 'Classroom not found').id,
      title,
      description,
      total,
      time: world.daysAgo(3 + at * 6, at + 9),
      scores: students.map(({ user }) => ({ user, score: Math.max(1, total - ((user * (at + 3)) % 7)) })),
    }))
  }),
)
