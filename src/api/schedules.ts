/*
 * Reads, makes and deletes the broadcast schedules of a classroom, and asks for its tutors, its
 * timetable and a report of live classes. Each function only builds an address and passes on the
 * reply of `http`. Where the address names a user, it is the one in `auth` at the moment of the
 * call.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { TimetableDayRecord } from '@/records/calendar'
import type { Id, MessageReply } from '@/records/common'
import type { ScheduleRecord } from '@/records/work'

export const getLiveClassScheduleApi = (classroomId: Id) =>
  http.get<{ schedules: ScheduleRecord[] }>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/broadcast/schedule`,
  )

interface NewSchedule {
  /** "HH:mm", as `end`. */
  start: string
  end: string
  /** From 1, a Monday, to 7. */
  daysInWeek: number[]
  subject: string
  tutor: Id
  /**
   * Null has to be passed outright: the key isn't optional.
   */
  autoDeleteTime: string | null
}
export const scheduleLiveClassesApi = (classroomId: Id, schedule: NewSchedule) =>
  http.make<ScheduleRecord>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/broadcast/schedule`,
    schedule,
  )

export const deleteClassroomScheduleApi = (classroomId: Id, scheduleId: Id) =>
  http.delete<MessageReply>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/broadcast/schedule/${scheduleId}`,
  )

export const getTutorsApi = (classroomId: Id) =>
  http.page<{ id: Id; name: string }>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/broadcaster/all`,
  )

export const getClassroomTimeTableApi = (classroomId: Id, week: { startDate: string; endDate: string }) =>
  http.list<TimetableDayRecord>(classroomService`/v1/classroom/${classroomId}/time-table`, week)

/**
 * The page goes into the path and the filter into the body, so reading a report is a POST.
 */
export const getLiveClassReportApi = (filter: object, index: number, size: number) =>
  http.post(classroomService`/admin/v1/users/${auth.id}/broadcast/report/${index}/${size}`, filter)
