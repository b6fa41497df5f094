/*
 * Works out the button over a list: two checks turn role and configuration into rights, and
 * `headerAction` turns the rights into one action or none.
 */
import { UserRole } from '@/core/common/enums'
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { UserRecord } from '@/records/user'

export const showCreateOption = (
  { role }: UserRecord,
  { features, permissions }: EnterpriseWebConfigRecord,
): boolean => {
  // A missing list, or a value that is no array, lets nobody create.
  const creators = permissions?.createCourse
  return !features?.enableCollegeHierarchy && Array.isArray(creators) && creators.includes(role)
}

export const showJoinOption = (
  { role }: UserRecord,
  { enterpriseID }: EnterpriseWebConfigRecord,
  isCourse: boolean,
): boolean => enterpriseID === 'TAVRIN' || (isCourse && role === UserRole.USER)

export type HeaderAction = 'choose' | 'create' | 'join'

/** What the button over a list does; undefined when there is none. */
export function headerAction(
  mayCreate: boolean,
  mayJoin: boolean,
  isCourse: boolean,
): HeaderAction | undefined {
  // With both rights, courses offer the choice, while classrooms go straight to creating.
  if (mayCreate) return mayJoin && isCourse ? 'choose' : 'create'
  return mayJoin ? 'join' : undefined
}
