/*
 * Builds the notices from a compact list in which a line holds its audience, its text and
 * sometimes a few extra fields. The table callback adds what the list leaves out: id and time come
 * from a line's position, and the file fields from a word in its text. The first line is therefore
 * the newest notice and has the highest id.
 */
import { hour, stamp } from '../kernel/clock'
import { seedFile, seedFileSize } from '../kernel/files'
import { sizeOf, type FileRef } from '../kernel/chat'
import { table } from '../kernel/table'

export interface Notice {
  id: number
  msg: string
  /** Whom it is for: 0 administrators, 1 analysts, 2 students, 3 tutors; 6 the students of its course. */
  privacy: number[]
  /**
   * Goes with privacy 6, whose readers are found through it.
   */
  course?: number
  classroom?: number
  /** Told by an organisation, to its own people. */
  organization?: number
  time: string
  /**
   * Filled together with `fileName` and `contentType`, or not at all.
   */
  img?: FileRef
  fileName?: string
  contentType?: string
}

/**
 * Newest first. A line put in the middle lowers the id of those below it by one and makes them
 * older.
 */
const lines: [privacy: number[], msg: string, more?: Partial<Notice>][] = [
  [
    [2, 3],
    'The school is closed on Friday for the harvest festival. Live classes take place on Saturday instead.',
  ],
  [[2, 3], 'New opening hours of the library: 8 am to 8 pm, every day but Sunday.'],
  [[6], 'The test on quadratic equations is next Tuesday. Bring graph paper.', { course: 401 }],
  [[2], 'Lost and found: three water bottles, one left shoe, a very good umbrella. Ask at the office.'],
  [[3], 'Please enter last month’s attendance by Wednesday.'],
  [[2, 3], 'The concert of the vocal music batch is on Saturday at six. Everybody is welcome.'],
  [[2], 'Photo day is on Monday. Smile.'],
  [[0, 1, 3], 'The term plan is attached.'],
  [[2], 'The robotics club has room for four more. Talk to Kabir Bose.', { organization: 201 }],
  [[2, 3], 'The water in the west wing is off on Thursday between 2 and 4 pm.'],
  [[6], 'The experiment kit for chapter 5 can be fetched from the lab.', { course: 402 }],
  [[2], 'Fees for the new term are due on the 10th. Talk to the office if you need more time.'],
  [[2, 3], 'Our 7th grade has won the regional chess cup. Congratulations!'],
  [[3], 'Fire drill next week. You know nothing.'],
  [[2], 'The canteen now has a breakfast menu.'],
  [[2, 3], 'Sports day moves to the second Saturday of next month because of the rain.'],
  [[2], 'Registration for the mathematics olympiad ends this week.'],
  [[2, 3], 'Please don’t park bicycles in front of the gate.'],
  [[2], 'Exam results are in your profile.'],
  [[2, 3], 'A warm welcome to Olivia Pinto, who teaches art from today.'],
  [[2, 3], 'Welcome to the new term! More at https://greenridge.example/term'],
]

export const notices = table<Notice>((world) =>
  lines.map(([privacy, msg, more], at) => ({
    id: 921 - at,
    msg,
    privacy,
    time: stamp(world.now().getTime() - at * at * 7 * hour - (at + 1) * hour),
    ...(msg.includes('attached')
      ? {
          img: {
            originalFile: seedFile('worksheet.pdf'),
            originalFileSize: sizeOf(seedFileSize('worksheet.pdf')),
          },
          fileName: 'Term plan.pdf',
          contentType: 'application/pdf',
        }
      : {}),
    ...more,
  })),
)
