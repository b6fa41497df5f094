/*
 * Decides which name and picture a card shows as the author of a classroom or course. An
 * organisation with a name comes first for both; only classrooms can fall back to the institution.
 */
import { ClassroomRole } from '@/core/common/enums'
import type { ClassroomRecord } from '@/records/classroom'
import type { FileRefRecord } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'

export interface Author {
  authorName: string
  /** The institution itself is named without a picture. */
  showProfilePic: boolean
  profilePic?: Partial<FileRefRecord>
  isOrganization: boolean
}

type Made = Pick<ClassroomRecord & CourseRecord, 'organization' | 'createdUser'>

/**
 * An organisation without a name counts as none, so the callers go on to their next choice.
 */
const organizationOf = ({ organization }: Made): Author | undefined =>
  organization?.name
    ? {
        authorName: organization.name,
        showProfilePic: true,
        profilePic: organization.profilePic,
        isOrganization: true,
      }
    : undefined

/**
 * Missing parts are dropped before joining: a first name alone gets no trailing space. With
 * neither, the name is empty and `AuthorLine` draws nothing.
 */
const creatorOf = ({ createdUser }: Made): Author => ({
  authorName: [createdUser?.firstName, createdUser?.lastName].filter(Boolean).join(' '),
  showProfilePic: true,
  profilePic: createdUser?.profilePicture,
  isOrganization: false,
})

/** Whom a classroom's card names: its organisation, the institution, or its creator. */
export function getClassroomAuthor(
  classroom: Pick<ClassroomRecord, 'organization' | 'createdUser' | 'role'>,
  { enterpriseID, name }: EnterpriseWebConfigRecord,
): Author {
  const organization = organizationOf(classroom)
  if (organization) return organization
  // The creator is named for this one enterprise, or where the classroom's role is `ADMIN`;
  // otherwise the institution is.
  if (enterpriseID === 'TAVRIN' || classroom.role === ClassroomRole.ADMIN) return creatorOf(classroom)
  return { authorName: name ?? '', showProfilePic: false, isOrganization: false }
}

export const getCourseAuthor = (course: Made): Author => organizationOf(course) ?? creatorOf(course)
