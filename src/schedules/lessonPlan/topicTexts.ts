import { parseISO } from 'date-fns/parseISO'
import { format } from 'date-fns/format'
import { serverTime } from '@/core/common/times'
import type { ModuleTopicRecord } from '@/records/work'

/** By `TimeToDeliverType`. */
const units = ['Minute', 'Hour', 'Day', 'Week', 'Month', 'Year']

/** "Duration : 3 Days"; nothing for a topic that names no time. */
export function durationText({ timeToDeliver }: ModuleTopicRecord): string {
  if (!timeToDeliver) return ''
  const { duration, type } = timeToDeliver
  const unit = units[type]
  return `Duration : ${duration}${unit ? ` ${unit}${duration > 1 ? 's' : ''}` : ''}`
}

export function completedText(time?: string | null): string {
  const date = serverTime(time)
  return date ? format(date, 'dd MMM yyyy, hh:mm a') : ''
}

/** A day and a clock time of the device, as it is sent and as it is kept. */
export function completionOf(day: string, clock: string) {
  const time = `${day}T${clock}:00`
  return { time, completedOn: parseISO(time).toISOString() }
}
