import { observables } from '@/core/hubs/observables'
import { hold, inTurn } from '@/platform/lock'
import type { SentTextRecord } from '@/records/chat'
import type { ErrandRecord } from '@/records/errand'
import { plainStore, secretStore } from '@/platform/store'
import type {
  ConferenceCredentialsRecord,
  CrashReportRecord,
  EnterpriseWebConfigRecord,
  IpLocationRecord,
  OrganizationRecord,
  StorageSettingsRecord,
} from '@/records/enterprise'
import type { QuizAttemptRecord } from '@/records/assessment'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { ClassroomIconRecord, OfflineResourcesRecord } from '@/records/offline'
import type {
  CourseRatePromptRecord,
  LiveClassFeedbackRecord,
  TutorRatePromptRecord,
} from '@/records/prompts'
import type { AuthRecord, ParentDataRecord, UserRecord } from '@/records/user'

/** Every key that the app keeps on the device, with what lies under it. */
export interface Stored {
  auth: AuthRecord
  user: UserRecord
  parentData: ParentDataRecord
  tokensToDelete: { token: string; time: string; id?: Id }[]
  jitsiCredentials: ConferenceCredentialsRecord
  tokenRefreshTime: string
  enterprise: EnterpriseWebConfigRecord
  currentIpLocation: IpLocationRecord
  crashReport: CrashReportRecord
  storageSettings: StorageSettingsRecord
  organization: OrganizationRecord
  classroomList: ClassroomRecord[]
  courseList: CourseRecord[]
  addPhoneEmailDialogShowTime: string
  courseRateDialogShowTime: CourseRatePromptRecord[]
  /** By classroom, the days on which a student had rated none of its tutors yet. */
  tutorRateDialogShowTime: TutorRatePromptRecord[]
  /** By classroom, the last live class that the student was asked about. */
  attendanceData: Record<string, LiveClassFeedbackRecord>
  calendarViewOption: unknown
  fromPaymentScreen: unknown
  offlineResources: OfflineResourcesRecord[]
  classIcon: ClassroomIconRecord[]
  QuizAnswerJson: QuizAttemptRecord[]
  /** By chat or form, the texts that are on their way. */
  sentTexts: { owner?: Id; chats: Record<string, SentTextRecord[]> }
  /** By which the others in a live class know the user again. */
  classMarker: string
  /** What must still reach the services; what lets somebody sign in or pay lies apart. */
  errands: ErrandRecord[]
  secretErrands: ErrandRecord[]
  /** Where a downloaded file lies, relative to the platform's folder. */
  [file: `file_${string}`]: string
}

const secrets = new Set<string>(['auth', 'parentData', 'tokensToDelete', 'jitsiCredentials', 'secretErrands'])
const storeOf = (key: string) => (secrets.has(key) ? secretStore : plainStore)

// One after the other: what is written first is also stored first.
let last: Promise<unknown> = Promise.resolve()
function inOrder<T>(step: () => Promise<T>): Promise<T> {
  const run = last.then(step, step)
  last = run.catch(() => undefined)
  return run
}

async function read<K extends keyof Stored>(key: K): Promise<Stored[K] | undefined> {
  const text = await storeOf(key).getItem(key)
  if (text === null) return undefined
  try {
    return JSON.parse(text) as Stored[K]
  } catch {
    return undefined
  }
}
const write = <K extends keyof Stored>(key: K, value: Stored[K]): Promise<void> =>
  storeOf(key).setItem(key, JSON.stringify(value))

interface Edit<K extends keyof Stored = keyof Stored> {
  key: K
  edit(old: Stored[K] | undefined): Stored[K]
  /** A newer edit about the same makes the older one needless. */
  about?: string
  written?(): void
}
/** What the device hasn't written yet. One that is full may never do so: it counts for this run of the app. */
let unwritten: Edit[] = []
const editsOf = <K extends keyof Stored>(key: K) =>
  unwritten.filter((one) => one.key === key) as unknown as Edit<K>[]
const edited = <K extends keyof Stored>(edits: Edit<K>[], stored: Stored[K] | undefined) =>
  edits.reduce((value, { edit }) => edit(value), stored)
/** While something is known only here, the app isn't begun anew. */
let release: (() => Promise<void>) | undefined

const writeKept = (key: keyof Stored): Promise<void> =>
  inOrder(() =>
    inTurn(`stored ${key}`, async () => {
      const stored = await read(key)
      const edits = editsOf(key)
      if (!edits.length) return
      await write(key, edited(edits, stored)!)
      unwritten = unwritten.filter((one) => !edits.includes(one))
      for (const { written } of edits) written?.()
      if (unwritten.length) return
      void release?.()
      release = undefined
    }),
  ).catch(() => void (release ??= hold('unwritten')))

// People make room in the app, and outside of it.
observables.getAppStateObservable().subscribe(() => {
  for (const key of new Set(unwritten.map((one) => one.key))) void writeKept(key)
})

export const storage = {
  /** What lies under the key. A text that isn't JSON, or that the device doesn't give out, counts as absent. */
  get: <K extends keyof Stored>(key: K): Promise<Stored[K] | undefined> =>
    inOrder(async () => {
      const stored = await read(key).catch(() => undefined)
      return edited(editsOf(key), stored)
    }),
  set: <K extends keyof Stored>(key: K, value: Stored[K]): Promise<void> => inOrder(() => write(key, value)),
  /** Reads and writes in one turn, so that two changes of a key don't undo each other, in other windows either. */
  change: <K extends keyof Stored>(
    key: K,
    change: (old: Stored[K] | undefined) => Stored[K],
  ): Promise<void> => inOrder(() => inTurn(`stored ${key}`, async () => write(key, change(await read(key))))),
  /**
   * The same for what must not be lost: `get` knows of it also while the device is full. `edit` may run several times;
   * `written` hears when the device has it.
   */
  keep<K extends keyof Stored>(
    key: K,
    edit: Edit<K>['edit'],
    { about, written }: Pick<Edit, 'about' | 'written'> = {},
  ): Promise<void> {
    if (about) unwritten = unwritten.filter((one) => one.key !== key || one.about !== about)
    unwritten.push({ key, edit, about, written } as unknown as Edit)
    return writeKept(key)
  },
  /** The same while what lies under another key allows it: another window may have taken it over. */
  setIf: <C extends keyof Stored, K extends keyof Stored>(
    check: C,
    isRight: (held: Stored[C] | undefined) => boolean,
    key: K,
    value: Stored[K],
  ): Promise<void> =>
    inOrder(async () => {
      if (isRight(await read(check))) await write(key, value)
    }),
  removeIf: <C extends keyof Stored>(
    check: C,
    isRight: (held: Stored[C] | undefined) => boolean,
    ...keys: (keyof Stored)[]
  ): Promise<void> =>
    inOrder(async () => {
      if (isRight(await read(check))) for (const key of keys) await storeOf(key).removeItem(key)
    }),
  remove: (...keys: (keyof Stored)[]): Promise<void> =>
    inOrder(async () => {
      for (const key of keys) await storeOf(key).removeItem(key)
    }),
}
