import { userService } from '@/core/address'
import { http } from '@/core/http'
import type { PersonalChatRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import { enterpriseId } from './queries'

export const getChatUserInfoApi = (userId: Id) =>
  http.get<PersonalChatRecord>(userService`/v1/enterprise/${enterpriseId()}/chat/${userId}`)
