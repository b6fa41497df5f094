import { deleteCourseBrochureApi, deleteCourseSyllabusApi, removeCourseInfoVideo } from '@/api/coursePage'
import { somethingWrong } from '@/core/services/failure'
import type { MessageReply } from '@/records/common'
import type { CourseFileKind } from './CourseFileRow'

const documents = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
]

async function said(reply: Promise<MessageReply>, message: string) {
  if ((await reply)?.message !== message) throw { message: somethingWrong }
}

/** What a course can show besides its text. */
export const fileKinds: CourseFileKind[] = [
  {
    field: 'brochure',
    title: 'Brochure',
    icon: 'book-outline',
    noun: 'Brochure',
    view: 'View Brochure',
    types: documents,
    rules: { checks: ['small'], atLeast: 1 },
    address: 'v1',
    part: 'courseBrochure',
    remove: ({ id }) => said(deleteCourseBrochureApi(id), 'Course brochure removed successfully'),
  },
  {
    field: 'syllabus',
    title: 'Syllabus',
    icon: 'list-outline',
    noun: 'Syllabus',
    view: 'View Syllabus',
    types: documents,
    rules: { checks: ['small'], atLeast: 1 },
    address: 'v1',
    part: 'courseSyllabus',
    remove: ({ id }) => said(deleteCourseSyllabusApi(id), 'Course syllabus removed successfully'),
  },
  {
    field: 'video',
    title: 'Intro Video',
    icon: 'play-circle-outline',
    noun: 'Video',
    view: 'Watch Intro Video',
    types: ['video/*'],
    rules: { checks: ['small', 'video', 'large'], atLeast: 1 },
    address: 'v2',
    part: 'video',
    remove: ({ id }) => removeCourseInfoVideo(id),
  },
]
