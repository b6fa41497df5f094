/*
 * Formats a server time for reading, or gives empty text without one.
 */
import { format } from 'date-fns/format'
import { serverTime } from '@/core/times'

export function complaintTime(time?: string): string {
  const date = serverTime(time)
  return date ? format(date, 'dd MMMM yyyy, hh:mm a') : ''
}
