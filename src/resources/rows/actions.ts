import { CourseRole, ResourceType } from '@/core/common/enums'
import { mayInClassroom, mayInCourse } from '@/core/user/rights'
import type { ResourceRecord } from '@/records/work'

export type ResourceAction = 'open' | 'edit' | 'move' | 'rename' | 'delete'

/** What somebody in this role can do with a resource of their classroom or course. A student has no menu at all. */
export function actionsFor({ type }: ResourceRecord, role: string | undefined): ResourceAction[] {
  if (role === CourseRole.SUBSCRIBER) return []
  if (!mayInClassroom(role, 'teach') && !mayInCourse(role, 'manage')) return ['open']
  return type === ResourceType.FOLDER
    ? ['open', 'move', 'rename', 'delete']
    : ['open', 'edit', 'move', 'delete']
}

/** What the texts call a resource. A link to a video is a file to them. */
export const kindOf = ({ type }: ResourceRecord): 'Website' | 'Folder' | 'File' =>
  type === ResourceType.WEBSITE_LINK ? 'Website' : type === ResourceType.FOLDER ? 'Folder' : 'File'
