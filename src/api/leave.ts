/*
 * Supports announcing leave: whether the user may, for which organisations, what is scheduled on
 * the day, and who could stand in for a class. Substitutes are looked up per schedule and starting
 * time, either as a list or by text. The leave itself isn't sent from here; only the addresses for
 * it and its paper are given out.
 */
import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { LeaveTargetRecord } from '@/records/enterprise'
import type { BroadcasterRecord } from '@/records/people'
import type { ScheduleRecord } from '@/records/work'
import { enterpriseId } from './queries'

/** Whether the user is staff who may announce leave. */
export const checkUserRoleForAnnounceLeaveApi = () =>
  http.get<{ exist?: boolean }>(classroomService`/v1/enterprise/${enterpriseId()}/staff/exist`)

export const getOrgsAndEnterprisesToAnnounceLeaveApi = () =>
  http.list<LeaveTargetRecord>(classroomService`/v1/enterprise/${enterpriseId()}/leave/platform`)

/**
 * Needs the leave's id alone, without the enterprise.
 */
export const cancelDeclaredLeaveApi = (leaveId: Id) =>
  http.delete(classroomService`/v1/tutor/leave/${leaveId}`)

/**
 * The day goes as three separate numbers, so no time zone can shift it.
 */
export const getEventsInDayApi = (date: { day: number; month: number; year: number }) =>
  http.list<ScheduleRecord>(classroomService`/v1/enterprise/${enterpriseId()}/calendar/events/day`, date)

// `startTime` is the beginning of the day, "yyyy-MM-ddT00:00".

export const getSubstituteTeachersApi = (scheduleId: Id, index: number, size: number, startTime: string) =>
  http.page<BroadcasterRecord>(
    classroomService`/v1/live-class/schedule/${scheduleId}/tutor/substitute/${index}/${size}${query({ startTime })}`,
  )

/**
 * The path has "substitute" without the "tutor" segment of the plain list, so the two can't share
 * a prefix.
 */
export const searchSubstituteTeachersApi = (
  scheduleId: Id,
  text: string,
  index: number,
  size: number,
  startTime: string,
) =>
  http.page<BroadcasterRecord>(
    classroomService`/v1/live-class/schedule/${scheduleId}/substitute/${text}/${index}/${size}${query({ startTime })}`,
  )

/**
 * A function and not a constant, because the enterprise is read when it is called.
 */
export const newLeaveAddress = () => classroomService`/v1/enterprise/${enterpriseId()}/tutor/leave`

/** Of the paper that belongs to a leave. */
export const leavePaperAddress = (tutorId?: Id) =>
  classroomService`/v1/enterprise/${enterpriseId()}/tutor/${tutorId}/leave`
