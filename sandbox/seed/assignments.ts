/*
 * Builds the starting assignments for three classrooms, with the work of each student already
 * filled in. The exported table takes the followers of each classroom from the membership data and
 * lays the same four templates over them. Whether a student handed something in, and what score
 * came of it, follows from the user id and the template's due day, so a fresh world gets the same
 * pattern again.
 */
import { sizeOf, type FileRef } from '../kernel/chat'
import { seedFile, seedFileSize } from '../kernel/files'
import { members } from '../kernel/members'
import { table } from '../kernel/table'

export interface WorkFile {
  id: number
  fileName: string
  contentType: string
  duration?: number
  file: FileRef
}

/** How one student stands with it. */
export interface Work {
  user: number
  submission?: { description: string; files: WorkFile[]; time: string }
  absent?: boolean
  evaluation?: { score: number; description: string }
  resubmit?: string
}

export interface Assignment {
  id: number
  classroomID: number
  title: string
  description: string
  online: boolean
  scoreExist: boolean
  totalScore: number
  time: string
  submissionDate: string
  gracePeriod: { type: string; value: number }
  files: WorkFile[]
  students: Work[]
}

/**
 * Two names go in: `name` picks the stored sandbox file and its size, while `fileName` is what the
 * record shows. An image serves as its own thumbnail; other types get no `thumbnail` key at all.
 */
const seeded = (id: number, name: string, fileName: string, contentType: string): WorkFile => ({
  id,
  fileName,
  contentType,
  file: {
    originalFile: seedFile(name),
    originalFileSize: sizeOf(seedFileSize(name)),
    ...(contentType.startsWith('image') ? { thumbnail: seedFile(name) } : {}),
  },
})

interface Line {
  title: string
  description: string
  /** Days from now. */
  due: number
  total?: number
  offline?: boolean
  sheet?: boolean
}

/**
 * The order matters: a template's position becomes part of the assignment id, and the code below
 * treats position 1 specially, as the open assignment that some students have already answered.
 */
const lines: Line[] = [
  {
    title: 'Quadratics in your kitchen',
    description:
      'Find three curves at home that could be parabolas. Photograph them, put a grid over one, and estimate its equation.',
    due: 5,
    total: 20,
    sheet: true,
  },
  {
    title: 'Worksheet 7: factoring',
    description: 'Numbers 1 to 12. Show every step; a photo of your exercise book is fine.',
    due: 2,
    total: 12,
    sheet: true,
  },
  { title: 'Reading log', description: 'Two pages on a mathematician of your choice.', due: -3 },
  {
    title: 'Presentation of the group work',
    description: 'Held in class on Friday.',
    due: -1,
    total: 10,
    offline: true,
  },
]

export const assignments = table<Assignment>((world) =>
  [501, 502, 504].flatMap((classroomID, group) => {
    const students = members(world)
      .in('classroom', classroomID)
      .filter(({ role }) => role === 'FOLLOWER')
      .map(({ user }) => user)
    return lines.map(({ title, description, due, total = 0, offline, sheet }, at): Assignment => {
      // The third classroom's second template gets 40_000 + 2 * 100 + 1 = 40201. More than 100
      // templates would run into the next classroom's ids.
      const id = 40_000 + group * 100 + at
      const isPast = due < 0
      const work = (user: number): Work => {
        // Past assignments are missed by users whose id divides by 5. Of the open ones only
        // position 1 has submissions, from ids that divide by 3: user 108 has answered it, 110 has
        // not.
        const came = isPast ? user % 5 !== 0 : at === 1 && user % 3 === 0
        const points = Math.max(1, total - (user % 6))
        // This must come before the check of `came`: work held in class has no submission and
        // marks nobody absent, only an evaluation for odd user ids.
        if (offline)
          return {
            user,
            ...(user % 2 ? { evaluation: { score: points, description: 'Clear and lively.' } } : {}),
          }
        if (!came) return { user, absent: isPast }
        return {
          user,
          submission: {
            description: 'Here it is. Number 4 took me an hour!',
            files: [seeded(id * 1000 + user, 'board.jpg', 'My notes.jpg', 'image/jpeg')],
            time: world.daysAgo(isPast ? 1 - due : 0, user),
          },
          ...(isPast && user % 2 ? { evaluation: { score: points, description: 'Well done.' } } : {}),
        }
      }
      // With `due` -3 the assignment was given 10 days ago and closed 2 days ago, and submissions
      // came in 4 days ago, before the deadline.
      return {
        id,
        classroomID,
        title,
        description,
        online: !offline,
        scoreExist: !!total,
        totalScore: total,
        time: world.daysAgo(7 - due, id),
        submissionDate: world.daysAgo(-due - 1, 60),
        gracePeriod: { type: '0', value: at === 1 ? 6 : 0 },
        files: sheet ? [seeded(id * 10, 'worksheet.pdf', 'Worksheet.pdf', 'application/pdf')] : [],
        students: students.map(work),
      }
    })
  }),
)
