import { settingsService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import { silent } from './silent'

export const getEnterPriseClientsListApi = () => http.get(settingsService`/admin/v2/enterprise/client/all`)

export const setAndroidAppReleaseVersion = (version: object) =>
  silent(http.post(settingsService`/admin/v1/users/${auth.id}/app/android/version`, version))
