/*
 * Describes the three files a course can show, as plain data that one shared hook can work with.
 * Each entry says what may be picked, how a refusal is worded, where an upload goes and how the
 * file is removed. Brochure and syllabus spread the same base and differ in names and addresses,
 * while the video has its own limits and is not kept on the device.
 */
import {
  brochureAddress,
  deleteCourseBrochureApi,
  deleteCourseSyllabusApi,
  introVideoAddress,
  removeCourseInfoVideo,
  syllabusAddress,
} from '@/api/coursePage'
import { getLanguage } from '@/core/common/words'
import { saysOk, somethingWrong } from '@/core/services/failure'
import type { Id, MessageReply } from '@/records/common'
import { refusalText, type FileRules, type Refusal } from '@/ui/files/pickRules'
import type { IconName } from '@/ui/Icon'

export interface CourseFileKind {
  /**
   * Also the key of the course record under which the file is stored, so it must match the
   * record's own field name.
   */
  field: 'brochure' | 'syllabus' | 'video'
  title: string
  icon: IconName
  /** What the choices call it. */
  noun: string
  view: string
  /** Stands under the choice to upload one. */
  formats?: string
  types: readonly string[]
  rules: FileRules
  /** Why a picked file can't be taken; without a title it is said in passing. */
  refusal(why: Refusal): { title?: string; text: string }
  /** Where the form with a new one goes, and its field for the file. */
  address(course: Id): string
  part: string
  /**
   * A function, so the words are put together when the question is asked and not when the module
   * loads.
   */
  question(): { title: string; text: string }
  /**
   * Must reject when the file was not removed, because a fulfilled promise counts as success.
   */
  remove(course: Id): Promise<unknown>
  /** The device keeps it once it has been opened. */
  isKept?: boolean
}

/**
 * Makes a failure out of a reply that arrived but doesn't say the expected message. Without the
 * throw, such a reply would pass for a successful removal.
 */
async function said(reply: Promise<MessageReply>, message: string) {
  if (!saysOk(await reply, message)) throw { message: somethingWrong }
}

/**
 * `satisfies` checks these fields against CourseFileKind but keeps their exact types, so each
 * entry that spreads them still has to supply the rest.
 */
const documents = {
  formats: 'Supported formats: PDF, DOC, DOCX',
  types: [
    'application/pdf',
    'application/msword',
    'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  ],
  rules: { checks: ['small'], atLeast: 1 },
  // Ignores the reason: a document is refused in the same words whatever the cause.
  refusal: () => ({ title: 'Error', text: 'Cannot upload this file. Choose another file to upload.' }),
  isKept: true,
} satisfies Partial<CourseFileKind>

/**
 * The noun goes into the middle of the sentence, so it is passed in lower case, unlike `noun` in
 * the entries.
 */
const question = (noun: string) => ({
  title: 'Delete',
  text: `Are you sure you want to remove ${noun} of this ${getLanguage().course_small}?`,
})

/** 200 MB. */
const largestVideo = 209_715_200

/** What a course can show besides its text. */
export const fileKinds: CourseFileKind[] = [
  {
    ...documents,
    field: 'brochure',
    title: 'Brochure',
    icon: 'book-outline',
    noun: 'Brochure',
    view: 'View Brochure',
    address: brochureAddress,
    part: 'courseBrochure',
    question: () => question('brochure'),
    remove: (course) => said(deleteCourseBrochureApi(course), 'Course brochure removed successfully'),
  },
  {
    ...documents,
    field: 'syllabus',
    title: 'Syllabus',
    icon: 'list-outline',
    noun: 'Syllabus',
    view: 'View Syllabus',
    address: syllabusAddress,
    part: 'courseSyllabus',
    question: () => question('syllabus'),
    remove: (course) => said(deleteCourseSyllabusApi(course), 'Course syllabus removed successfully'),
  },
  {
    field: 'video',
    title: 'Intro Video',
    icon: 'play-circle-outline',
    noun: 'Video',
    view: 'Watch Intro Video',
    types: ['video/*'],
    rules: { checks: ['small', 'video', 'large'], atLeast: 1, atMost: largestVideo },
    // A file that is too small gets no title and so only a passing message. The other reasons get
    // 'Alert' and with it a dialog; the limit is passed along so the text can name it.
    refusal: (why) => ({
      title: why === 'small' ? undefined : 'Alert',
      text: refusalText(why, '', largestVideo),
    }),
    address: introVideoAddress,
    part: 'video',
    question: () => ({ title: 'Delete Video', text: 'Are you sure you want to delete this video?' }),
    remove: removeCourseInfoVideo,
  },
]
