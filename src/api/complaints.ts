import { query, settingsService } from '@/core/address'
import { http } from '@/core/http'
import { enterpriseId, userOrganization } from './queries'

/** How many messages about complaints the user has not seen. */
export const getUnseenComplaintMsgApi = () =>
  http.get<{ count?: number }>(
    settingsService`/v1/enterprise/${enterpriseId()}/complaints/unseen${query({ organizationID: userOrganization() })}`,
  )
