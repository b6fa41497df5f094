import { getFullDateAndTime } from '@/core/common/times'

/** The line under the name of whatever is made here; nothing when nobody knows. */
export function createdOn(time: string | undefined): string | undefined {
  const date = getFullDateAndTime(time)
  return date ? `Created on :${date}` : undefined
}
