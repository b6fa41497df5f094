import { lessonFilesAddress } from '@/api/learningPaths'
import type { Id, PickedFileRecord } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { storedItem } from '@/ui/data/pathItems'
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

/** Where the files that are added to a lesson are looked for. */
export function newPapers({ courseId, isFromContentsPage }: LessonPlace, lesson: Id, count: number) {
  let item: LearningPathItemRecord | undefined
  return {
    async list() {
      item = await storedItem(courseId, isFromContentsPage, lesson)
      return item?.resources ?? []
    },
    find: (added: readonly unknown[]) => (added.length >= count ? item : undefined),
  }
}

/** Where the files of one lesson are sent. */
export const papersAddress = ({ courseId, learningPathID, isFromContentsPage }: LessonPlace, lesson: Id) =>
  lessonFilesAddress(courseId, learningPathID, lesson, isFromContentsPage)
