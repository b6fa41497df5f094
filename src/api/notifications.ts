import { classroomService } from '@/core/address'
import { http } from '@/core/http'
import { enterpriseId } from './queries'

export const getUnseenNotificationsCountApi = () =>
  http.get<{ count: number }>(classroomService`/v1/enterprise/${enterpriseId()}/notification/unseen`)
