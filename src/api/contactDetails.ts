/*
 * Keeps a user's contact emails, phone numbers and address, and looks up the countries, states and
 * towns that an address needs. To fill in an address, a caller goes from country to state to town,
 * each step using the id from the one before, and sends the final town id. Phone numbers refer to
 * a country code by its id in the same way.
 */
import { userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import type {
  AddressRecord,
  ContactEmailRecord,
  ContactPhoneRecord,
  CountryCodeRecord,
  NamedRecord,
  UserAddressRecord,
  UserContactRecord,
} from '@/records/profile'
import { enterpriseId } from './queries'

export const getUserContactsApi = () =>
  http.get<UserContactRecord>(userService`/v1/users/${auth.id}/enterprise/${enterpriseId()}/about/contact`)

/**
 * The reply may be null, so check it before using the new record.
 */
export const addEmailApi = (email: { mail: string }) =>
  http.make<ContactEmailRecord | null>(
    userService`/v1/users/${auth.id}/enterprise/${enterpriseId()}/about/contact-mail`,
    email,
  )

/**
 * The institution is in the path when an email is added, but not when it is deleted.
 */
export const deleteEmailApi = (emailId: Id) =>
  http.delete(userService`/v1/users/${auth.id}/about/contact-mail/${emailId}`)

/** `country` is the id of a country code. */
interface PhoneBody {
  country: Id
  phone: string
}
/**
 * May also answer null in place of the new record.
 */
export const addPhoneNumberApi = (phone: PhoneBody) =>
  http.make<ContactPhoneRecord | null>(
    userService`/v1/users/${auth.id}/enterprise/${enterpriseId()}/about/contact-phone`,
    phone,
  )

export const deletePhoneNumberApi = (phoneId: Id) =>
  http.delete(userService`/v1/users/${auth.id}/about/contact-phone/${phoneId}`)

/**
 * The flag is optional in the reply, so callers have to allow for undefined.
 */
export const getCheckUserHavePhoneNumerApi = () =>
  http.get<{ phoneExistOrNot?: boolean }>(userService`/v1/users/about/contact-phone/check`)

export const getCountryCodesApi = () =>
  http.list<CountryCodeRecord>(userService`/v1/users/${auth.id}/search/country-code`)

// The address

export const getUserAddressApi = () =>
  http.get<UserAddressRecord>(userService`/v1/users/${auth.id}/enterprise/${enterpriseId()}/about/address`)

/**
 * Carries only the town, with no state or country. A town that isn't known yet has to be created
 * with createTownApi first, and the id from that reply used here.
 */
interface AddressBody {
  /** The id of a known town. */
  town: Id
  streetAddress: string
  postCode: string
  /** null when the user has one already. */
  phone?: PhoneBody | null
}
/**
 * No user id is in this path, in contrast to getUserAddressApi.
 */
export const updateAddressApi = (address: AddressBody) =>
  http.put<AddressRecord>(
    userService`/v2/enterprise/${enterpriseId()}/users/about/address/permanent-address`,
    address,
  )

export const getAllCountriesApi = () => http.list<NamedRecord>(userService`/v1/country/all`)

export const getAllStatesOfCountryApi = (countryId: Id) =>
  http.list<NamedRecord>(userService`/v1/country/${countryId}/state/all`)

/**
 * The state is in the path, and the name goes as the second argument of http.list.
 */
export const searchTownApi = (name: string, stateId: Id) =>
  http.list<NamedRecord>(userService`/v1/users/${auth.id}/search/town/${stateId}`, { name })

/**
 * Needs both the country and the state ids, and the reply gives the id for AddressBody.
 */
export const createTownApi = (town: { country: Id; state: Id; town: string }) =>
  http.make<{ id: Id }>(userService`/v1/users/${auth.id}/town`, town)
