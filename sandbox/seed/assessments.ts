/*
 * Makes the tests and exams that classrooms and recorded courses start with, together with the
 * students' results. Short plans and question lines are spread out into full records when a world
 * first needs them: questionsOf gives the questions their ids, then attempt fills in answers, or
 * marks gives bare points for an offline test. Who took part, what they chose and how they scored
 * is worked out from ids and positions, not by chance, so the same members get the same results,
 * while the times follow the world's clock.
 */
import type { FileRef } from '../kernel/chat'
import { seedFile } from '../kernel/files'
import { members } from '../kernel/members'
import { table } from '../kernel/table'
import { stamp } from '../kernel/clock'
import type { World } from '../kernel/world'

export interface QuestionFile {
  fileName: string
  fileID: string
  contentType: string
  duration: number
  bucketName: string
  s3Client: string
  file: FileRef
}

export interface Question {
  questionID: number
  /**
   * Follows from the options: radio if there are some, descriptive if there are none.
   */
  questionType: 'radio' | 'descriptive'
  question: string
  questionFile: QuestionFile | null
  /**
   * The most that the question can earn.
   */
  score: number
  /** The index of the right option. */
  answer: number
  options: { id: number; text: string; file: QuestionFile | null }[]
}

/**
 * Which field is filled depends on the question: answer holds the index of the chosen option,
 * descriptiveAnswer a text with its files.
 */
export interface Answer {
  questionID: number
  answer?: number
  descriptiveAnswer?: {
    strAns: string
    files: { id: number; fileName: string; contentType: string; duration?: number; fileAns: FileRef }[]
    notes?: string
  }
  /** null while nobody has scored it. */
  score: number | null
}

/** How one student did. */
export interface Participation {
  user: number
  time?: string
  /**
   * The sum of what has been scored so far; an answer still at null adds nothing.
   */
  score: number
  evaluated: boolean
  absent?: boolean
  notes?: string
  resubmit?: string
  /**
   * Empty for an offline test, where just the points are known.
   */
  answers: Answer[]
}

export interface Assessment {
  id: number
  channelID: number
  createdBy: number
  title: string
  time: string
  /**
   * When it opens: null for a draft, still ahead for a scheduled one.
   */
  pTime: string | null
  /**
   * In seconds, while a Plan counts minutes.
   */
  duration: number
  /** 0 a class test, 1 an internal exam. */
  type: number
  /**
   * Held offline: set when the plan has points.
   */
  external: boolean
  status: 'draft' | 'schedule' | 'publish' | 'completed'
  /** Of an offline one; otherwise the questions' scores make the total. */
  totalScore?: number
  questions: Question[]
  participants: Participation[]
}

/**
 * A totalScore of 0 would count as a total, since ?? passes over just null and undefined. The
 * algebra questions make 2 + 3 + 3 + 7 + 2 = 17; with no questions the sum is 0.
 */
export const totalOf = ({ totalScore, questions }: Assessment) =>
  totalScore ?? questions.reduce((sum, { score }) => sum + score, 0)

/**
 * A picture is its own thumbnail; film, sound and PDF share one still picture.
 */
const stored = (name: string, fileName: string, contentType: string, duration = 0): QuestionFile => ({
  fileName,
  fileID: `seed-${name}`,
  contentType,
  duration,
  bucketName: 'questions',
  s3Client: 'sandbox',
  file: {
    originalFile: seedFile(name),
    originalFileSize: '60 KB',
    thumbnail: contentType.startsWith('image') ? seedFile(name) : seedFile('lesson.jpg'),
  },
})

/**
 * These objects are made once and shared by the questions of all worlds, so a change to one in
 * place would show everywhere.
 */
const files = {
  parabola: stored('link-parabola.jpg', 'Parabola.jpg', 'image/jpeg'),
  board: stored('board.jpg', 'Blackboard.jpg', 'image/jpeg'),
  film: stored('lesson.mp4', 'A curve is drawn.mp4', 'video/mp4', 12),
  voice: stored('voice-test.mp3', 'Hint.mp3', 'audio/mpeg', 8),
  sheet: stored('worksheet.pdf', 'Worksheet.pdf', 'application/pdf'),
}

interface Line {
  question: string
  score: number
  /** The right one has a star before it; without options the question is descriptive. */
  options?: string[]
  /**
   * Belongs to the question; the options get no files.
   */
  file?: QuestionFile
}

/**
 * Order matters here: ids follow the position, and the slices below rely on it. The first four
 * leave out the film, and the course's graph test takes the second and third. Backslashes are
 * doubled so that one reaches the formula.
 */
const algebra: Line[] = [
  {
    question: 'What are the solutions of $x^2-5x+6=0$?',
    score: 2,
    options: ['$1$ and $6$', '*$2$ and $3$', '$-2$ and $-3$', 'There are none'],
  },
  {
    question: 'These curves have the form $y=ax^2$. Which number is the greatest for the narrowest one?',
    score: 3,
    options: ['*$a$', '$x$', '$y$'],
    file: files.parabola,
  },
  {
    question: 'For which $k$ does $x^2+kx+9=0$ have exactly one solution?',
    score: 3,
    options: ['Only $k=6$', '*$k=6$ and $k=-6$', '$k=3$', 'Every $k$'],
  },
  {
    question:
      'Derive the formula $x=\\frac{-b\\pm\\sqrt{b^2-4ac}}{2a}$ by completing the square. Show every step; a photo of your notes is fine.',
    score: 7,
  },
  {
    question: 'Watch the film. Where is the vertex of the curve that is drawn?',
    score: 2,
    options: ['Above the $x$-axis', '*Below the $x$-axis', 'On the $x$-axis'],
    file: files.film,
  },
]
const geometry: Line[] = [
  {
    question: 'The legs of a right triangle measure 6 cm and 8 cm. How long is its hypotenuse?',
    score: 2,
    options: ['*10 cm', '14 cm', '12 cm'],
  },
  {
    question: 'Two triangles have the ratio of sides $2:3$. What is the ratio of their areas?',
    score: 2,
    options: ['$2:3$', '*$4:9$', '$8:27$'],
  },
  { question: 'Prove that the angles of a triangle add up to $180^\\circ$.', score: 6, file: files.board },
]
const numbers: Line[] = [
  { question: 'Which of these is a prime number?', score: 1, options: ['51', '57', '*59', '63'] },
  {
    question: 'What is $\\frac{3}{4}$ of 60?',
    score: 1,
    options: ['40', '*45', '48'],
  },
  {
    question: 'Listen to the hint, then say which equations the test is about.',
    score: 1,
    options: ['Linear ones', '*Quadratic ones', 'None at all'],
    file: files.voice,
  },
]
const physics: Line[] = [
  {
    question: 'A car goes from 0 to $20\\,\\mathrm{m/s}$ in 5 s. What is its acceleration?',
    score: 2,
    options: ['*$4\\,\\mathrm{m/s^2}$', '$100\\,\\mathrm{m/s^2}$', '$0.25\\,\\mathrm{m/s^2}$'],
  },
  {
    question: 'Which quantity is a vector?',
    score: 1,
    options: ['Mass', 'Energy', '*Force', 'Time'],
  },
  {
    question:
      'Explain why a boat floats. You may start from https://physics.greenridge.example/buoyancy and the worksheet.',
    score: 5,
    file: files.sheet,
  },
]

/**
 * Ids are built from the parent's: assessment 50100 has 5010002 as its third question, whose
 * options are 50100020, 50100021 and so on. They stay unique up to a hundred questions with ten
 * options each. The star marks the right option and is taken off the text; a descriptive question
 * has none, and Math.max turns the -1 of findIndex into 0.
 */
const questionsOf = (assessment: number, lines: Line[]): Question[] =>
  lines.map(({ question, score, options = [], file = null }, at) => {
    const questionID = assessment * 100 + at
    return {
      questionID,
      questionType: options.length ? 'radio' : 'descriptive',
      question,
      questionFile: file,
      score,
      answer: Math.max(
        0,
        options.findIndex((text) => text.startsWith('*')),
      ),
      options: options.map((text, place) => ({
        id: questionID * 10 + place,
        text: text.replace(/^\*/, ''),
        file: null,
      })),
    }
  })

/** What a student answered; the later ones are still to be scored. */
function attempt(world: World, questions: Question[], user: number, days: number): Participation {
  // Holds for the descriptive answers of this student; radio answers are scored at once, so a test
  // without descriptive questions is evaluated for everybody.
  const isScored = user % 3 !== 0
  const answers = questions.map(({ questionID, questionType, score, answer, options }, at): Answer => {
    if (questionType === 'radio') {
      // About one answer in four is wrong and names the next option, going round at the end. User
      // 103 at question 1 gives 104, which 4 divides, so option 0 becomes 1 and scores 0.
      const chosen = (user + at) % 4 === 0 ? (answer + 1) % options.length : answer
      return { questionID, answer: chosen, score: chosen === answer ? score : 0 }
    }
    // A scored answer loses up to two points but keeps at least one: of 7, user 103 gets 6 and
    // user 104 gets 5. User 102, divisible by 3, gets null and no notes. The file's id stays
    // unique while user ids are below 1000.
    return {
      questionID,
      descriptiveAnswer: {
        strAns: 'I halved the middle term and squared it: $x^2+6x+9=(x+3)^2$. The rest is in my notes.',
        files: [
          {
            id: questionID * 1000 + user,
            fileName: 'My notes.jpg',
            contentType: 'image/jpeg',
            fileAns: {
              originalFile: seedFile('notebook.jpg'),
              originalFileSize: '50 KB',
              thumbnail: seedFile('notebook.jpg'),
            },
          },
        ],
        notes: isScored ? 'Clear steps. Name the rule next time.' : undefined,
      },
      score: isScored ? Math.max(1, score - (user % 3)) : null,
    }
  })
  return {
    user,
    time: world.daysAgo(days, user),
    score: answers.reduce((sum, { score }) => sum + (score ?? 0), 0),
    evaluated: answers.every(({ score }) => score !== null),
    answers,
  }
}

/**
 * Users whose id ends in 1 were absent and have 0. The others lose the remainder by 11 but keep at
 * least 4: of 20 points, user 104 loses 5 and gets 15.
 */
const marks = (user: number, total: number): Participation => ({
  user,
  score: user % 10 === 1 ? 0 : Math.max(4, total - (user % 11)),
  evaluated: true,
  absent: user % 10 === 1,
  notes: user % 4 === 0 && user % 10 !== 1 ? 'Good ideas, but watch the signs.' : undefined,
  answers: [],
})

/**
 * A short form of one assessment. With points it is offline and its results come from marks;
 * without, they come from attempt.
 */
interface Plan {
  title: string
  status: Assessment['status']
  /** Days since it was made. */
  made: number
  /**
   * Left out, the assessment has no questions yet, as the draft on probability.
   */
  questions?: Line[]
  minutes?: number
  exam?: boolean
  /** Held offline, for so many points. */
  points?: number
  /** How many in a hundred students have taken it. */
  taken?: number
}

/**
 * The place in this list becomes part of the id, so new plans belong at the end if the ids are to
 * stay. The Friday tests run from the newest, number 16 made 8 days ago, back to number 1 at 8 +
 * 15 * 7 = 113 days, and take three sets of questions in turn.
 */
const mathematics: Plan[] = [
  { title: 'Quadratic equations', status: 'publish', made: 1, questions: algebra, minutes: 40 },
  {
    title: 'Mental arithmetic, Monday',
    status: 'publish',
    made: 2,
    questions: numbers,
    minutes: 5,
    taken: 60,
  },
  { title: 'Triangles', status: 'publish', made: 4, questions: geometry, minutes: 90, exam: true, taken: 40 },
  { title: 'Oral test', status: 'publish', made: 3, points: 20 },
  {
    title: 'Mid-term examination',
    status: 'schedule',
    made: 1,
    questions: [...algebra, ...geometry],
    minutes: 120,
    exam: true,
  },
  { title: 'Surprise test', status: 'schedule', made: 0, questions: numbers, minutes: 10 },
  { title: 'Circles and tangents', status: 'draft', made: 1, questions: geometry, minutes: 45 },
  { title: 'Probability', status: 'draft', made: 0, minutes: 60 },
  { title: 'First written exam', status: 'completed', made: 20, points: 50, exam: true, taken: 100 },
  ...Array.from({ length: 16 }, (_, at): Plan => ({
    title: `Friday test ${16 - at}`,
    status: 'completed',
    made: 8 + at * 7,
    questions: [algebra.slice(0, 4), geometry, numbers][at % 3],
    minutes: 30,
    taken: 90,
  })),
]
/**
 * By classroom id. Classroom 504 shares its plans with 501 but stops after twelve: the nine named
 * ones and three Friday tests. Since ids are the classroom's times 100 plus the place, more than a
 * hundred plans would run into the next classroom's.
 */
const plans: Record<number, Plan[]> = {
  501: mathematics,
  502: [
    { title: 'Forces and motion', status: 'publish', made: 2, questions: physics, minutes: 30, taken: 50 },
    { title: 'Laboratory work', status: 'completed', made: 9, points: 25, taken: 100 },
    { title: 'Units', status: 'completed', made: 15, questions: physics.slice(0, 2), minutes: 10, taken: 90 },
  ],
  504: mathematics.slice(0, 12),
  505: [
    { title: 'Fractions and primes', status: 'publish', made: 1, questions: numbers, minutes: 15 },
    { title: 'Tables up to 20', status: 'completed', made: 12, points: 20, taken: 100 },
  ],
}

export const assessments = table<Assessment>((world) =>
  Object.entries(plans).flatMap(([classroom, lines]) => {
    const channelID = Number(classroom)
    const everybody = members(world).in('classroom', channelID)
    const students = everybody.filter(({ role }) => role === 'FOLLOWER').map(({ user }) => user)
    // The first member with this role counts as the author; a classroom without one falls back to
    // user 101.
    const createdBy = everybody.find(({ role }) => role === 'BROADCASTER')?.user ?? 101
    return lines.map((line, at): Assessment => {
      const { title, status, made, minutes = 0, exam, points, taken = 0 } = line
      const id = channelID * 100 + at
      const questions = questionsOf(id, line.questions ?? [])
      // Multiplying by 37 spreads the takers over the list and gives each of the first hundred
      // places its own number from 1 to 100. With taken at 60, places 0 to 5 give 1, 38, 75, 12,
      // 49 and 86, so the third and sixth are left out. At 0 nobody passes, at 100 everybody.
      const takers = students.filter((_, place) => ((place * 37) % 100) + 1 <= taken)
      // A scheduled one opens at 9:30 UTC, two days ahead plus its place in the list, so the
      // mid-term at place 4 opens in six days. The Z is added because stamps carry no zone and
      // would be parsed as local time. The others opened six hours after they were made, a quarter
      // of a day.
      const opens =
        status === 'schedule'
          ? stamp(Date.parse(`${world.daysAgo(-2 - at)}Z`) + 9.5 * 3_600_000)
          : world.daysAgo(made - 0.25, id)
      // Results are dated one day after the assessment was made, or today if it was made today, so
      // they don't lie on a day to come.
      return {
        id,
        channelID,
        createdBy,
        title,
        time: world.daysAgo(made, id),
        pTime: status === 'draft' ? null : opens,
        duration: minutes * 60,
        type: exam ? 1 : 0,
        external: points !== undefined,
        status,
        totalScore: points,
        questions,
        participants: takers.map((user) =>
          points === undefined ? attempt(world, questions, user, Math.max(0, made - 1)) : marks(user, points),
        ),
      }
    })
  }),
)

/** An assessment within the learning path of a recorded course. */
export interface CourseAssessment {
  id: number
  courseID: number
  moduleID: number
  title: string
  time: string
  /**
   * In seconds, as in Assessment.
   */
  duration: number
  mandatoryToAttend: boolean
  questions: Question[]
  /** Added to a published course. */
  unPublished?: boolean
}

/**
 * The id goes into questionsOf as well, so the question ids start at 4800000, below those of the
 * classrooms. Taking lines out of the fields keeps the short form out of the record. The first is
 * the one that must be attended.
 */
export const courseAssessments = table<CourseAssessment>((world) =>
  [
    { courseID: 407, moduleID: 4070, title: 'Bonds and moles', lines: physics.slice(1, 2) },
    { courseID: 407, moduleID: 4070, title: 'Reading a graph', lines: algebra.slice(1, 3) },
    { courseID: 408, moduleID: 4081, title: 'Arithmetic in your head', lines: numbers },
  ].map(({ lines, ...fields }, at) => ({
    ...fields,
    id: 48_000 + at,
    time: world.daysAgo(60 - at, at),
    duration: 900,
    mandatoryToAttend: at === 0,
    questions: questionsOf(48_000 + at, lines),
  })),
)
