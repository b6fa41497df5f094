import { classroomService } from '@/core/address'
import { http } from '@/core/http'
import { auth } from '@/core/session'
import type { CalendarMonthRecord, CalendarYearRecord } from '@/records/calendar'
import { enterpriseId } from './queries'

export const getCalendarMonthDataApi = (month: number, year: number) =>
  http.post<CalendarMonthRecord>(
    classroomService`/v2/users/${auth.id}/enterprise/${enterpriseId()}/calendar`,
    { month, year },
  )

export const getCalendarYearDataApi = (year: number) =>
  http.get<CalendarYearRecord>(classroomService`/v1/enterprise/${enterpriseId()}/academic-calendar/${year}`)
