import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import type { ContentEntry } from './contents'

/** What holds for a list and for those of the modules in it. */
export interface ContentsMode {
  courseId: Id
  /** The staff's view: nothing is locked. */
  isAdmin?: boolean
  /** A video or an assessment that is open was pressed. */
  onItemPressed(item: LearningPathItemRecord): void
  /** Tells how far one student is. */
  showProgressInDetails?: boolean
  showProgressInThumbnail?: boolean
  showPriceDetails?: boolean
  /** Leaves out what isn't published. */
  isCourseContentsPage?: boolean
  hideResourceItem?: boolean
  /** What the course has to watch and to take: it decides what is open to a student. */
  learningPathContentList?: readonly ContentEntry[]
  /** The player on the page has been started. */
  isPlaying?: boolean
}
