import { useSyncExternalStore } from 'react'
import type { Id } from '@/records/common'
import type {
  CallingDataRecord,
  ConferenceCredentialsRecord,
  EnterpriseWebConfigRecord,
  OrganizationRecord,
} from '@/records/enterprise'
import type { PushPayloadRecord } from '@/records/push'
import type {
  AuthRecord,
  BankAccountRecord,
  LoginReplyRecord,
  ParentDataRecord,
  PushTokenRecord,
  UserRecord,
} from '@/records/user'
import { LoginState } from '@/core/common/enums'
import { subject, type Observable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { storage } from '@/core/kept/storage'

const changes = subject<void>(false)
const subscribe = (changed: () => void) => {
  const subscription = changes.source.subscribe(changed)
  return () => subscription.unsubscribe()
}

/** Reads a session value in a component, which redraws when it changes: `useSession(() => user)`. */
export const useSession = <T>(read: () => T): T => useSyncExternalStore(subscribe, read, read)

/** Resolves once a session value is there: `await whenThere(() => jitsiCredentials.domainName)`. */
export const whenThere = (read: () => unknown) =>
  new Promise<void>((there) => {
    const look = () => {
      if (!read()) return
      stop()
      there()
    }
    const stop = subscribe(look)
    look()
  })

// Read directly: live bindings that only this module assigns.
export let auth: AuthRecord = {}
export let user: UserRecord = {}
export let parentData: ParentDataRecord | undefined
export let currencyCode: string | undefined
export let callingData: CallingDataRecord | undefined
export let organization: OrganizationRecord = {}
export let jitsiCredentials: ConferenceCredentialsRecord = {}
export let userBank: BankAccountRecord | undefined
export let websocketConnected = false
export let whiteboardWritePermission = false

/**
 * Grows whenever another account, or nobody, is signed in; a token renewal keeps it.
 * What was started under one number does nothing under another.
 */
export let sessionNumber = 0

export const isSignedIn = (): boolean => auth.id !== undefined && auth.id !== null

/** Makes a function that does nothing once the present session has ended. */
export function inThisSession<A extends unknown[]>(run: (...args: A) => void): (...args: A) => void {
  const mine = sessionNumber
  return (...args) => {
    if (mine === sessionNumber) run(...args)
  }
}

let lastUser: Id | undefined
const forgetters = new Set<() => void>()
/**
 * For whoever keeps something of a user in memory: called before another user's session begins, and once the
 * pages of a session that has ended are gone.
 */
export const onNewUser = (forget: () => void) => void forgetters.add(forget)

function forgetUser(next?: Id) {
  if (next === lastUser || sameId(next, lastUser)) return
  lastUser = next
  for (const forget of forgetters) forget()
}

export function setAuth(value: AuthRecord) {
  const other = !sameId(value.id, auth.id) && (value.id ?? auth.id) !== undefined
  auth = value
  if (other) {
    sessionNumber++
    organization = {}
    userBank = undefined
    whiteboardWritePermission = false
    for (const set of [setActiveClassroomID, setActiveCourseID, setActivePersonalChatID]) set(undefined)
    if (isSignedIn()) forgetUser(value.id)
  }
  changes.publish()
}

const assign =
  <T>(put: (value: T) => void) =>
  (value: T) => {
    put(value)
    changes.publish()
  }
export const setUser = assign<UserRecord>((value) => (user = value))
export const setParentData = assign<ParentDataRecord | undefined>((value) => (parentData = value))
export const setCurrency = assign<string>((value) => (currencyCode = value))
export const setCallingData = assign<CallingDataRecord>((value) => (callingData = value))
export const setOrganization = assign<OrganizationRecord>((value) => (organization = value))
export const setJistiCredentials = assign<ConferenceCredentialsRecord>((value) => (jitsiCredentials = value))
export const setUserBank = assign<BankAccountRecord | undefined>((value) => (userBank = value))
export const setWebsocketConnected = assign<boolean>((value) => (websocketConnected = value))
export const setWhiteboardWritePermissionState = assign<boolean>(
  (value) => (whiteboardWritePermission = value),
)
export const getParentData = () => parentData

// Read through a getter.
function cell<T>(value: T) {
  return [
    () => value,
    (next: T) => {
      value = next
      changes.publish()
    },
  ] as const
}
export const [getEnterprise, setEnterprise] = cell<EnterpriseWebConfigRecord>({})
export const [getPushNotificationData, setPushNotificationData] = cell<PushPayloadRecord | undefined>(
  undefined,
)
export const [getUserInteractedNotificationID, setUserInteractedNotificationID] = cell<string | undefined>(
  undefined,
)
/** A date once the realtime channel has been lost, else an empty text or none. */
export const [getWebsocketDisonnectedTime, setWebsocketDisonnectedTime] = cell<Date | '' | undefined>('')
export const [getMediaDevices, setMediaDevices] = cell<unknown[]>([])
export const [getActiveClassroomID, setActiveClassroomID] = cell<Id | undefined>(undefined)
export const [getActiveCourseID, setActiveCourseID] = cell<Id | undefined>(undefined)
export const [getActivePersonalChatID, setActivePersonalChatID] = cell<Id | undefined>(undefined)
export const [getCurrentRouteName, setCurrentRouteName] = cell('')
export const [getGatewayHealthApiCalled, setGatewayHealthApiCalled] = cell(false)

const pushToken = subject<PushTokenRecord>(false)
const [getToken, holdToken] = cell<PushTokenRecord>({})
export const getFirebaseToken = getToken
export const getFirebaseTokenObservable = (): Observable<PushTokenRecord> => pushToken.source
export function setFirebaseToken(value: PushTokenRecord) {
  holdToken(value)
  pushToken.publish(value)
}

const storedPerUser = [
  'addPhoneEmailDialogShowTime',
  'courseRateDialogShowTime',
  'tutorRateDialogShowTime',
  'classroomList',
  'courseList',
  'classMarker',
] as const

/** Removes what a session leaves on the device beside "auth", "user" and "parentData". */
export const removeOtherDataFromStorage = () => void storage.remove(...storedPerUser).catch(() => undefined)

/** Texts on their way wait for their owner, who may only have been refused. */
const removeSentTexts = (ofWhom: (owner?: Id) => boolean) =>
  void storage.removeIf('sentTexts', (texts) => ofWhom(texts?.owner), 'sentTexts').catch(() => undefined)

/** The stored sign-in that this window has written or read; another window may have put its own in its place. */
let kept: string | undefined
const isOwn = (stored: AuthRecord | undefined) => stored?.token === kept

/** Keeps a renewed or restored sign-in of the present session. */
export function keepAuth(value: AuthRecord) {
  const before = kept
  setAuth(value)
  kept = value.token
  void storage.setIf('auth', (stored) => stored?.token === before, 'auth', value).catch(() => undefined)
}
/** What the device held at the start. */
export function restoreAuth(value: AuthRecord) {
  kept = value.token
  setAuth(value)
}

/** Puts the user's newest record in the place of the one held, in memory and on the device, and tells everybody. */
export function keepUser(next: UserRecord) {
  setUser(next)
  void storage.setIf('auth', isOwn, 'user', next).catch(() => undefined)
  observables.triggerAppUserObservable(next)
}
/** The same for the parent from whose account this one was chosen. */
export function keepParent(next: ParentDataRecord) {
  setParentData(next)
  void storage.setIf('auth', isOwn, 'parentData', next).catch(() => undefined)
}
/** Changes the newest record of the user. */
export function changeUser(change: (old: UserRecord) => UserRecord) {
  keepUser(change(user))
  return true
}

let turn = 0

/**
 * Signs somebody in, whatever the road: a login, a sign-up, a child's account.
 * `parent` is given only when the account was chosen from a parent's; any earlier parent is forgotten otherwise.
 * Resolves with false when another sign-in or sign-out came in between.
 */
export async function startSession(
  reply: LoginReplyRecord,
  { parent, state = LoginState.loggedIn }: { parent?: ParentDataRecord; state?: LoginState } = {},
): Promise<boolean> {
  const mine = ++turn
  if (!sameId(reply.auth.id, auth.id)) {
    // What was started under the former account must not be stored beside the new one.
    sessionNumber++
    removeOtherDataFromStorage()
    removeSentTexts((owner) => !sameId(owner, reply.auth.id))
  }
  kept = reply.auth.token
  try {
    // All at once: what a sign-out removes meanwhile must not be written after it.
    await Promise.all([
      parent ? storage.set('parentData', parent) : storage.remove('parentData'),
      storage.set('auth', reply.auth),
      storage.set('user', reply.user),
    ])
  } catch {
    // A device that stores nothing signs in for this run; half a session must not sign anybody in at the next start.
    if (mine === turn) await storage.remove('auth', 'user', 'parentData').catch(() => undefined)
  }
  if (mine !== turn) return false
  setParentData(parent)
  setAuth(reply.auth)
  setUser(reply.user)
  observables.setAppLoginState(state)
  return true
}

interface Ended {
  auth: AuthRecord
  parent?: AuthRecord
  /** The services take its token no more. */
  isRefused: boolean
}
const ended = subject<Ended>(false)
/** For whoever has to end on the services what has ended here. */
export const getSessionEndObservable = (): Observable<Ended> => ended.source

/** Signs out on this device; `isRefused` when the services have ended the session by themselves. */
export function endSession({ isRefused = false } = {}) {
  turn++
  const last: Ended = { auth, parent: parentData?.auth, isRefused }
  setParentData(undefined)
  setAuth({})
  setUser({})
  // Whoever was only refused may sign in again, and still wants what was tapped and written.
  if (!isRefused) {
    setPushNotificationData(undefined)
    removeSentTexts(() => true)
  }
  void storage
    .removeIf('auth', (stored) => !stored || isOwn(stored), 'auth', 'user', 'parentData')
    .catch(() => undefined)
  removeOtherDataFromStorage()
  observables.setAppLoginState(LoginState.need_login)
  ended.publish(last)
  // The pages that are still drawn read what the user has left; a visitor must not.
  setTimeout(() => {
    if (!isSignedIn()) forgetUser()
  })
}
