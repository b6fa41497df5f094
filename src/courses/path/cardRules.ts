/*
 * Decides who may delete or edit an item of a course, and words the note about what is unpublished
 * in it. Editing builds on deleting: whoever may delete may also edit.
 */
import { mayInCourse } from '@/core/user/rights'
import { isModule, isPublished } from '@/learningPath/modules'
import { CourseRole } from '@/core/common/enums'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'

type Item = LearningPathItemRecord
type Role = CourseRecord['role']

export const mayDelete = (role: Role, isFromContentsPage: boolean) =>
  mayInCourse(role, 'administer') || (role === CourseRole.COURSE_MANAGER && !isFromContentsPage)

/** What the students see already is changed only by an administrator. */
export const mayEdit = (role: Role, item: Item, isFromContentsPage: boolean) =>
  mayDelete(role, isFromContentsPage) || (role === CourseRole.COURSE_MANAGER && !isPublished(item))

/**
 * Modules are looked into but not counted themselves: a new film beside a new module with one new
 * and one published film gives 2, and an empty new module 0.
 */
const newItems = ({ contents = [] }: Item): number =>
  contents.reduce((sum, item) => sum + (isModule(item) ? newItems(item) : isPublished(item) ? 0 : 1), 0)

/** What the students don't see yet. */
export function publicationText(item: Item): string {
  if (!isPublished(item)) return 'Not Published'
  const count = newItems(item)
  // Nothing new gives an empty text, 1 gives "1 New Item" and 2 "2 New Items".
  return count ? `${count} New ${count === 1 ? 'Item' : 'Items'}` : ''
}
