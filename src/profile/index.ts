export { PhoneInput } from './own/PhoneInput'
export { isPhoneNumber } from './own/phoneCodes'
export { useCountryCodes } from './own/useCountryCodes'
export { UserProfilePage } from './own/UserProfilePage'
