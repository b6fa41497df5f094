/*
 * Checks which menu actions each role gets for files, folders and videos, and in which order.
 */
import { CourseRole, ResourceType } from '@/core/common/enums'
import { actionsFor } from './actions'

const { FILE, FOLDER, YOUTUBE_VIDEO } = ResourceType

// Actions are written as one string joined by spaces, so the empty string for a subscriber means
// an empty list.
test.each([
  [CourseRole.ADMIN, FILE, 'open edit move delete'],
  [CourseRole.TUTOR, YOUTUBE_VIDEO, 'open edit move delete'],
  [CourseRole.COURSE_MANAGER, FOLDER, 'open move rename delete'],
  [CourseRole.ANALYST, FILE, 'open'],
  [CourseRole.OWNER, FOLDER, 'open'],
  [undefined, FILE, 'open'],
  [CourseRole.SUBSCRIBER, FILE, ''],
])('%s can, with a resource of type %s: %s', (role, type, actions) => {
  expect(actionsFor({ id: 1, type }, role).join(' ')).toBe(actions)
})
