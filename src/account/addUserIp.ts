import { addUserIpInfoApi } from '@/api/account'
import { deliver } from '@/core/services/attempt'
import { callingData, currencyCode } from '@/core/user/session'
import { timeZone } from '@/platform/locale'

/** Tells the server where the user is, if that is known. The field `ip` carries the name of the time zone. */
export const addUserIp = (attempts?: number) =>
  void deliver(
    () =>
      addUserIpInfoApi(
        callingData ? { country: callingData.countryCode, currency: currencyCode, ip: timeZone() } : {},
      ),
    attempts,
  )
