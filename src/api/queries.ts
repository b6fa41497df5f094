import type { classroomService } from '@/core/services/address'
import { currencyCode, getEnterprise, isSignedIn, user } from '@/core/user/session'
import { os } from '@/platform/os'

/** The values that recur in addresses, as they stand at the time of the call. */

/** Undefined for a user outside organisations, which leaves the key out of a query. */
export const userOrganization = () => user.organizationID || undefined
export const enterpriseId = () => getEnterprise().enterpriseID

/** Empty until the device's location is known; the key is sent all the same. */
export const currency = () => currencyCode ?? ''
export const device = `${os}_app`
export const priced = () => ({ currency: currency(), device })

/** What a caller may leave empty or 0: such a value leaves its key out of a query. */
export const given = <T>(value: T) => value || undefined

/** The same address of a service, or its public form while nobody is signed in. */
export const orPublic =
  (service: typeof classroomService): typeof classroomService =>
  ([first, ...rest], ...values) =>
    service([isSignedIn() ? first! : `/public${first}`, ...rest], ...values)
