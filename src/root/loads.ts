import {
  checkSignupDisableApi,
  getEnterpriseWebConfigApi,
  getJitsiCredentialsApi,
  getUserDetailsApi,
  subscribeToPushApi,
} from '@/api/account'
import { applyConfiguration } from '@/core/user/configuration'
import { getUserAddressApi } from '@/api/contactDetails'
import { getBankDetailsApi } from '@/api/payments'
import { pageObservables, setSignupDisabled } from '@/account/signupDisabled'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { LoginState } from '@/core/common/enums'
import { upToDate } from '@/core/services/attempt'
import { failureText } from '@/core/services/failure'
import {
  getEnterprise,
  getFirebaseToken,
  setJistiCredentials,
  keepUser,
  onNewUser,
  setUserBank,
  user,
  userBank,
} from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { showFailure } from '@/core/common/toast'
import { startupLoad } from './startupLoad'
import { root } from './state'

// In the order in which they run again when the network returns.

export const getJitsiCredentials = startupLoad(
  getJitsiCredentialsApi,
  (credentials) => {
    if (!credentials?.domainName) return
    void storage.set('jitsiCredentials', credentials).catch(() => undefined)
    setJistiCredentials(credentials)
  },
  { signedIn: false },
)

export const refreshUserData = startupLoad(
  () => upToDate(() => user, getUserDetailsApi),
  (newest) => {
    if (newest?.id) keepUser(newest)
  },
)

export const getUserBankDetails = startupLoad(
  () => upToDate(() => userBank, getBankDetailsApi),
  (bank) => {
    if (bank?.accountNumber) setUserBank(bank)
  },
  { delay: 4000 },
)

onNewUser(() => pageObservable.triggerAddressObservable(null))
/** Payments need it, and the home asks whoever has given none. */
export const getUserAddress = startupLoad(
  () => upToDate(() => pageObservable.getAddressObservable().value, getUserAddressApi),
  (address) => {
    if (address) pageObservable.triggerAddressObservable(address)
  },
)

export const registerPushNotification = startupLoad(
  () => {
    const { os, token } = getFirebaseToken()
    return subscribeToPushApi({ enterpriseID: getEnterprise().enterpriseID, fcmToken: token, platform: os })
  },
  () => undefined,
  {
    ready: () => {
      const { webConfigData, loginState } = root.get()
      const { os, token } = getFirebaseToken()
      return webConfigData && loginState === LoginState.loggedIn && !!os && !!token
    },
  },
)

export const checkSignUpDisable = startupLoad(
  checkSignupDisableApi,
  (reply) => {
    setSignupDisabled(!!reply?.signupBlocked)
    pageObservables.triggerSignupDisableObservable(!!reply?.signupBlocked)
  },
  { signedIn: false },
)

export const notAClient = 'Not an enterprise client'

/** Takes the app back to its waiting screen when the institution no longer knows this installation. */
export function refuse(error: unknown) {
  showFailure(failureText(error))
  root.set({ webConfigData: false, refused: true })
}

/** The configuration again, at each return to the foreground. */
export const updateWebConfigData = startupLoad(
  () =>
    getEnterpriseWebConfigApi().catch((error: unknown) => {
      if (failureText(error) !== notAClient) throw error
      refuse(error)
      return null
    }),
  (configuration) => {
    if (configuration?.enterpriseID) applyConfiguration(configuration)
  },
  { signedIn: false },
)
