/*
 * Fetches calendar data of the session's enterprise, by month for the signed-in user or by year
 * for the enterprise as a whole.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { CalendarMonthRecord, CalendarYearRecord } from '@/records/calendar'
import { enterpriseId } from './queries'

/**
 * Month and year go in the body, whereas the yearly call has its year in the path.
 */
export const getCalendarMonthDataApi = (month: number, year: number) =>
  http.post<CalendarMonthRecord>(
    classroomService`/v2/users/${auth.id}/enterprise/${enterpriseId()}/calendar`,
    { month, year },
  )

export const getCalendarYearDataApi = (year: number) =>
  http.get<CalendarYearRecord>(classroomService`/v1/enterprise/${enterpriseId()}/academic-calendar/${year}`)
