import { addUserIpInfoApi } from '@/api/account'
import { deliver } from '@/core/services/attempt'
import { storage } from '@/core/kept/storage'

/** Tells the server where the user is. The field `ip` carries the name of the time zone. */
export const addUserIp = (attempts?: number) =>
  void deliver(async () => {
    const { countryCode, currencyCode, timezone } = (await storage.get('currentIpLocation')) ?? {}
    return addUserIpInfoApi({ country: countryCode, currency: currencyCode, ip: timezone })
  }, attempts)
