/*
 * Builds the short texts and the colour for one schedule record, each from that record alone.
 */
import type { ScheduleRecord } from '@/records/work'
import { leaveState } from '@/schedules/leaveState'
import { clockOf } from '@/schedules/times'
import { colors } from '@/ui/design'

/**
 * An empty subject falls back too, as `||` takes '' for missing.
 */
export const titleOf = ({ subject }: ScheduleRecord) => subject || 'Session at'
export const timesOf = ({ start, end }: ScheduleRecord) => `${clockOf(start)}-${clockOf(end)}`

/** Red is a class that nobody holds. */
export const colorOf = (schedule: ScheduleRecord) =>
  leaveState(schedule) === 'suspended' ? colors.danger : '#004d40'
