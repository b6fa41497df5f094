import { classroomService } from '@/core/services/address'
import type { Id, PickedFileRecord } from '@/records/common'
import { pickable } from '@/ui/files/pickable'

/** What can be given along with a lesson: everything but films and sounds. */
export const lessonPapers = pickable.filter((type) => !/^(video|audio)/.test(type))

/** The files of a lesson, as the services expect them. */
export const paperFields = (papers: readonly PickedFileRecord[]) =>
  papers.map((file, at) => ({ name: `resource[${at}].file`, file }))

export interface LessonPlace {
  courseId: Id
  learningPathID: Id
  isFromContentsPage: boolean
}

/** Where the files of one lesson are sent. */
export const papersAddress = ({ courseId, learningPathID, isFromContentsPage }: LessonPlace, lesson: Id) =>
  isFromContentsPage
    ? classroomService`/v1/course/${courseId}/published/lp/${learningPathID}/content/${lesson}/resources`
    : classroomService`/v1/course/${courseId}/lp/${learningPathID}/content/${lesson}/resources`
