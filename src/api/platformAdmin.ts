import { settingsService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'

export const getEnterPriseClientsListApi = () => http.get(settingsService`/admin/v2/enterprise/client/all`)

export const setAndroidAppReleaseVersion = (version: object) =>
  http.post(settingsService`/admin/v1/users/${auth.id}/app/android/version`, version)
