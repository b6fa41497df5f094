import { sendWaiting } from '@/core/services/outbox'
import { applyConfiguration } from '@/core/user/configuration'
import { addUserIp } from '@/account/addUserIp'
import { getEnterpriseWebConfigApi } from '@/api/account'
import { getIpforCurrencyApi } from '@/api/payments'
import { LoginState } from '@/core/common/enums'
import { asFailure, failureText, isOffline, shouldRetryApiCall } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import {
  isSignedIn,
  restoreAuth,
  setCallingData,
  setCurrency,
  setEnterprise,
  setJistiCredentials,
  setParentData,
  setUser,
  setUserBank,
  setWebsocketDisonnectedTime,
  websocketConnected,
} from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { askForHome } from '@/navigation/home/tabs/myClassrooms'
import { checkIAmTester } from '@/payments/inAppTester'
import { currentAppState } from '@/platform/appState'
import { timeZone } from '@/platform/locale'
import { push } from '@/platform/push'
import type { IpLocationRecord } from '@/records/enterprise'
import { initOfflineClassroomResourceActions } from './appState'
import {
  checkSignUpDisable,
  getJitsiCredentials,
  getUserAddress,
  getUserBankDetails,
  notAClient,
  refreshUserData,
  refuse,
  registerPushNotification,
  updateWebConfigData,
} from './loads'
import { replaceDroppedToken } from './pushes'
import { root } from './state'
import { errandHomes } from './errandHomes'
import { refreshToken } from './tokens'
import { userWebsocket } from './userWebsocket'

const again = 5000
let timers: ReturnType<typeof setTimeout>[] = []
const later = (run: () => void) => void timers.push(setTimeout(run, again))
export function stopStartup() {
  timers.forEach(clearTimeout)
  timers = []
}

function applyLocation({ currencyCode, callingCode, countryCode }: IpLocationRecord) {
  setCurrency(String(currencyCode ?? ''))
  setCallingData({ callingCode: String(callingCode ?? ''), countryCode: String(countryCode ?? '') })
}

const isComplete = (location: IpLocationRecord | undefined) =>
  !!location?.currencyCode && !!location.country && !!location.callingCode && !!location.countryCode

/** The start-up chain: where the device is, which institution this is, who is signed in. */
export async function start() {
  setCurrency('')
  const stored = await storage.get('currentIpLocation')
  const current = isComplete(stored) && stored!.timezone === timeZone()
  if (stored && isComplete(stored)) applyLocation(stored)
  // A lookup that hangs must not hold the app up.
  const located = current || Promise.race([getIpforCurrency(!!stored), new Promise<void>(later)])
  await getWebConfigData(located)
}

let isPlaceNew = false

/** Looks the device's location up. A lookup that fails is repeated beside the rest, which doesn't wait for it. */
export async function getIpforCurrency(isRelookup: boolean): Promise<void> {
  try {
    const reply = await getIpforCurrencyApi()
    if (!reply?.currency?.code) throw new Error('no currency')
    const location: IpLocationRecord = {
      ip: reply.ip,
      countryCode: reply.country_code,
      currencyCode: reply.currency.code,
      timezone: timeZone(),
      country: reply.country,
      callingCode: reply.calling_code,
    }
    applyLocation(location)
    void storage.set('currentIpLocation', location).catch(() => undefined)
    // Whoever has signed in before it was known couldn't tell it.
    if (isRelookup || isSignedIn()) reportPlace()
  } catch (error) {
    // A quota that is used up stays so.
    if (isOffline(error) || shouldRetryApiCall(asFailure(error).status))
      later(() => void getIpforCurrency(isRelookup))
  }
}

/** Tells the server where the user is now, as soon as somebody is signed in. */
function reportPlace() {
  isPlaceNew = !isSignedIn()
  if (!isPlaceNew) addUserIp()
}

/** The institution's configuration; without any the app can't begin, so it asks until it has one. */
export async function getWebConfigData(located?: unknown): Promise<void> {
  const stored = await storage.get('enterprise')
  const asked = getEnterpriseWebConfigApi()
  try {
    // Who has been here before doesn't wait for services that say nothing.
    const late = new Promise<'late'>((tell) => stored?.enterpriseID && later(() => tell('late')))
    const configuration = await Promise.race([asked, late])
    if (configuration === 'late') {
      setEnterprise(stored!)
      asked.then((reply) => reply?.enterpriseID && applyConfiguration(reply), updateWebConfigData)
    } else if (configuration?.enterpriseID) applyConfiguration(configuration)
    else throw new Error('no configuration')
  } catch (error) {
    if (failureText(error) === notAClient) return refuse(error)
    if (!stored?.enterpriseID) return later(() => void getWebConfigData(located))
    setEnterprise(stored)
    updateWebConfigData()
  }
  await located
  await updateAuthDetails()
}

export function startAgain() {
  root.set({ refused: false })
  void getWebConfigData()
}

/** Restores the session that the device holds. */
export async function updateAuthDetails() {
  const auth = await storage.get('auth')
  if (!auth?.id || !auth.token) {
    root.set({ webConfigData: true })
    observables.setAppLoginState(LoginState.need_login)
    // A token that was given up without a connection.
    void sendWaiting(errandHomes)
    return
  }
  const user = await storage.get('user')
  const parent = await storage.get('parentData')
  setParentData(parent)
  restoreAuth(auth)
  setUser(user ?? {})
  if (user?.tutorProfile) askForHome()
  root.set({ webConfigData: true })
  observables.setAppLoginState(LoginState.loggedIn)
  refreshUserData()
  if (currentAppState() === 'active') push.clearDelivered()
}

/** The access to the conference server: as it was last known, then as it is now. */
export async function getJitsiCredentialsData() {
  const stored = await storage.get('jitsiCredentials')
  if (stored) setJistiCredentials(stored)
  getJitsiCredentials()
}

/** Each time somebody becomes signed in, whatever the road. */
export function onUserLogined() {
  void sendWaiting(errandHomes)
  // The first pages are there by then, and miss what comes before the channel does: they load again as after a loss.
  timers.push(
    setTimeout(() => {
      if (!websocketConnected) setWebsocketDisonnectedTime(new Date())
    }, 1000),
  )
  void refreshToken(() => {
    if (root.get().loginState === LoginState.loggedIn) userWebsocket.connect()
  })
  setUserBank(undefined)
  getUserBankDetails()
  getUserAddress()
  registerPushNotification()
  void replaceDroppedToken()
  void getJitsiCredentialsData()
  checkIAmTester()
  if (currentAppState() === 'active') void initOfflineClassroomResourceActions()
  if (isPlaceNew) reportPlace()
}

let signUpChecked = false

export function onLoginState(loginState: LoginState) {
  root.set({ loginState })
  if (loginState === LoginState.loggedIn) return onUserLogined()
  userWebsocket.disconnect()
  if (loginState === LoginState.need_login && !signUpChecked) {
    signUpChecked = true
    checkSignUpDisable()
  }
}
