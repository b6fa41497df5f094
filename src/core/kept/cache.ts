import { hashKey, notifyManager, QueryClient, type Query, type QueryKey } from '@tanstack/react-query'
import { useCallback, useSyncExternalStore } from 'react'
import type { AssignmentRecord } from '@/records/assignment'
import type { CalendarMonthRecord } from '@/records/calendar'
import type { PersonalChatRecord } from '@/records/chat'
import type { ClassroomRecord } from '@/records/classroom'
import type { ClgClassroomRecord, DepartmentRecord, ProgramRecord } from '@/records/college'
import type { ApiErrorRecord, Id, PagedListRecord } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { OrganizationRecord } from '@/records/enterprise'
import type { BankAccountRecord } from '@/records/user'
import { asFailure, isOffline, retryDelay, shouldRetryApiCall } from '@/core/services/failure'
import type { Observable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'
import { onNewUser, sessionNumber } from '@/core/user/session'
import { changesOf, renewed, type Told } from './changes'

/** The records that every screen shares, each under its kind and id. */
export interface Records {
  classroom: ClassroomRecord
  course: CourseRecord
  assignment: AssignmentRecord
  organization: OrganizationRecord
  organizationBank: BankAccountRecord
  userChat: PersonalChatRecord
  calendarMonth: CalendarMonthRecord
  department: DepartmentRecord
  program: ProgramRecord
  clgClassroom: ClgClassroomRecord
}
export type RecordKind = keyof Records

export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      retry: (_count, error) => shouldRetryApiCall(asFailure(error).status),
      retryDelay,
      // What is held is old at once, also after the clock was put back.
      staleTime: -Infinity,
      refetchOnWindowFocus: false,
      // A load without a connection fails at once, so that a page can say so; `rerunUnanswered` runs it again.
      networkMode: 'always',
      refetchOnReconnect: false,
    },
  },
})

const kinds: RecordKind[] = [
  'classroom',
  'course',
  'assignment',
  'organization',
  'organizationBank',
  'userChat',
  'calendarMonth',
  'department',
  'program',
  'clgClassroom',
]
// A record that no page watches must still be there for the next one.
for (const kind of kinds) queryClient.setQueryDefaults([kind], { gcTime: Infinity })
// As the app starts, several places ask for these: one answer serves them all.
const staleTime = ({ state }: Query) => (state.dataUpdatedAt > Date.now() ? -Infinity : 1000)
for (const key of ['liveClasses', 'waiting']) queryClient.setQueryDefaults([key], { staleTime })

/** Numbers and their texts name the same thing, so keys hold texts only. */
export const keyOf = (...parts: readonly unknown[]): QueryKey =>
  parts.map((part) => (typeof part === 'number' ? String(part) : part))

/** Straight from the cache: the client's own way works out options, for each of thousands of events. */
const heldAt = <T>(hash: string) => queryClient.getQueryCache().get<T>(hash)?.state.data

export const getRecord = <K extends RecordKind>(kind: K, id: Id) =>
  heldAt<Records[K]>(hashKey(keyOf(kind, id)))

let moments = 0
/** A number for this moment: what came first has the lower one, whatever anybody does to the clock. */
export const moment = () => ++moments

/** For each key, the moment at which the whole that is held was heard, or asked for. */
const heldSince = new Map<string, number>()
const isHeldSince = (hash: string, asked: number) => (heldSince.get(hash) ?? 0) > asked

/** Whether the whole of a record is held, not just what some list told of it. */
export const isWhole = (kind: RecordKind, id: Id) => heldSince.has(hashKey(keyOf(kind, id)))

/** For each key, what the newest list told of it, which may be less than the whole. */
const newestRow = new Map<string, { asked: number; row: object }>()
const rowSince = (hash: string, asked: number) => {
  const newest = newestRow.get(hash)
  return newest && newest.asked > asked ? newest.row : undefined
}

onNewUser(() => {
  queryClient.clear()
  heldSince.clear()
  newestRow.clear()
  overtaken.clear()
})

/** Puts a value in place of the one held, and of what an older load is about to bring. */
export function writeData(queryKey: QueryKey, value: unknown) {
  heldSince.set(hashKey(queryKey), moment())
  queryClient.setQueryData(queryKey, value)
}

export const saveRecord = <K extends RecordKind>(kind: K, id: Id, record: Records[K]) =>
  writeData(keyOf(kind, id), record)

const overtaken = new Set<string>()
let returns = 0

/** Loads for the cache. What was written meanwhile is newer than the reply: it stays, and one more load follows. */
export async function loadForCache<T>(queryKey: QueryKey, load: () => Promise<T>): Promise<T | null> {
  const hash = hashKey(queryKey)
  const asked = moment()
  const returnsBefore = returns
  let reply: T | null
  try {
    reply = (await load()) ?? null
  } catch (error) {
    // The connection was lost and came back before the request knew.
    if (isOffline(error) && returns !== returnsBefore) return loadForCache(queryKey, load)
    throw error
  }
  if (!isHeldSince(hash, asked)) {
    heldSince.set(hash, asked)
    overtaken.delete(hash)
    const row = rowSince(hash, asked)
    return row && reply ? (mergedOver<object>(reply, row) as T) : reply
  }
  // Where every load is overtaken, the next ones take their time.
  if (overtaken.has(hash)) setTimeout(() => loadAgain(queryKey), retryDelay)
  else loadAgain(queryKey)
  overtaken.add(hash)
  return queryClient.getQueryData<T>(queryKey) ?? reply
}

/** Reads by hand what a key stands for. It becomes everybody's; what was heard meanwhile stays. */
export async function readData<T extends object>(
  queryKey: QueryKey,
  load: () => Promise<T | null>,
): Promise<T | null> {
  const session = sessionNumber
  const value = await loadForCache(queryKey, async () => {
    const { reply, upToDate } = await listening(load)
    return reply && upToDate(queryKey, reply)
  })
  if (value && session === sessionNumber) queryClient.setQueryData(queryKey, value)
  return value
}

/** The same for a record, for a page about to open or a comparison. */
export async function readRecord<K extends RecordKind, I extends Id>(
  kind: K,
  id: I,
  load: (id: I) => Promise<Records[K]>,
): Promise<Records[K]> {
  const record = await readData<Records[K]>(keyOf(kind, id), () => load(id))
  if (!record) throw {} satisfies ApiErrorRecord
  return record
}

const waiting = new WeakSet<object>()

/** Loads a key again: at once, or after the load under way, and only once however often it is asked. */
export function loadAgain(queryKey: QueryKey) {
  const cache = queryClient.getQueryCache()
  const found = cache.get(hashKey(queryKey))
  if (!found || waiting.has(found)) return
  const start = () => void queryClient.invalidateQueries({ queryKey, exact: true })
  if (found.state.fetchStatus !== 'fetching') return start()
  waiting.add(found)
  const stop = cache.subscribe(({ query, type }) => {
    if (query !== found || (query.state.fetchStatus === 'fetching' && type !== 'removed')) return
    stop()
    waiting.delete(found)
    if (type !== 'removed') start()
  })
}

/**
 * What a page has loaded may have broken it: it is loaded anew. Shared records stay until then, since many pages only
 * read them.
 */
export function loadAnew() {
  const isShared = ({ queryKey }: Query) => kinds.includes(queryKey[0] as RecordKind)
  queryClient.removeQueries({ type: 'inactive', predicate: (query) => !isShared(query) })
  void queryClient.refetchQueries({
    type: 'inactive',
    predicate: (query) => isShared(query) && !!query.options.queryFn,
  })
}

/** The user doesn't wait for the next try. */
export async function tryAgain(queryKey: QueryKey) {
  await queryClient.cancelQueries({ queryKey, exact: true })
  await queryClient.refetchQueries({ queryKey, exact: true })
}

/** Changes what is held now. While nothing is, the load under way may not know of the change: one more follows. */
export function changeData<T>(queryKey: QueryKey, change: (old: T) => T) {
  const old = queryClient.getQueryData<T | null>(queryKey)
  if (old !== undefined && old !== null) writeData(queryKey, change(old))
  else if (queryClient.isFetching({ queryKey, exact: true })) loadAgain(queryKey)
}

interface Change {
  hash: string
  change(old: object): object
}
/** For each load under way, the changes of records that nobody held yet: its reply may not know of them. */
const missed = new Set<Change[]>()

/** Loads, and brings the records of the reply up to date with what has changed meanwhile. */
async function listening<R>(load: () => Promise<R>) {
  const changes: Change[] = []
  missed.add(changes)
  const upToDate = <T extends object>(queryKey: QueryKey, record: T) =>
    changes
      .filter(({ hash }) => hash === hashKey(queryKey))
      .reduce<object>((old, { change }) => change(old), record) as T
  try {
    return { reply: await load(), upToDate }
  } finally {
    missed.delete(changes)
  }
}

/** Changes the newest record, never one that a screen has held for minutes. */
export function changeRecord<K extends RecordKind>(kind: K, id: Id, change: (old: Records[K]) => Records[K]) {
  const key = keyOf(kind, id)
  if (!getRecord(kind, id)) for (const changes of missed) changes.push({ hash: hashKey(key), change })
  changeData<Records[K]>(key, change)
}

/** The second over the first; a list's short form of something within doesn't shorten it either. */
function mergedOver<T extends object>(under: T, over: T): T {
  const all = { ...under, ...over }
  for (const name of Object.keys(over) as (keyof T)[]) {
    const [a, b] = [under[name], over[name]] as ({ id?: Id } | null | undefined)[]
    if (a?.id !== undefined && a.id === b?.id) all[name] = { ...a, ...b } as T[keyof T]
  }
  return all
}

/** Asks for a list, and adds what its rows tell to the records held. What happened meanwhile is newer, and stays. */
export async function learn<
  K extends RecordKind,
  R extends PagedListRecord<Records[K]> | Records[K][] | null | undefined,
>(kind: K, load: () => Promise<R>, asked = moment()): Promise<R> {
  const session = sessionNumber
  const { reply, upToDate } = await listening(load)
  const rows = (Array.isArray(reply) ? reply : reply?.body) as (Records[K] & { id: Id })[] | undefined
  if (!rows || session !== sessionNumber) return reply
  // What a reply tells of one row it tells of all: a row without it has none.
  const none = Object.fromEntries(rows.flatMap(Object.keys).map((name) => [name, undefined]))
  notifyManager.batch(() => {
    for (const row of rows) {
      const key = keyOf(kind, row.id)
      const hash = hashKey(key)
      const told = upToDate(key, { ...none, ...row })
      const held = heldAt<Records[K]>(hash)
      const isOlder = !!held && (isHeldSince(hash, asked) || !!rowSince(hash, asked))
      if (!isOlder) newestRow.set(hash, { asked, row: told })
      const record = !held ? told : isOlder ? renewed(kind, told, held) : mergedOver(held, told)
      queryClient.setQueryData(key, record)
    }
  })
  return reply
}

// One listener for all records: thousands of rows may each follow one of their own.
const readers = new Map<string, Set<() => void>>()
queryClient
  .getQueryCache()
  .subscribe(({ query }) => readers.get(query.queryHash)?.forEach((changed) => changed()))

/** The record as it now stands; the component redraws when anybody changes it. */
export function useRecord<K extends RecordKind>(kind: K, id: Id | undefined): Records[K] | undefined {
  const hash = id === undefined ? '' : hashKey(keyOf(kind, id))
  const subscribe = useCallback(
    (changed: () => void) => {
      const mine = readers.get(hash) ?? new Set()
      readers.set(hash, mine.add(changed))
      return () => {
        mine.delete(changed)
        if (!mine.size) readers.delete(hash)
      }
    },
    [hash],
  )
  const read = () => heldAt<Records[K]>(hash)
  return useSyncExternalStore(subscribe, read, read)
}

/** Tells every record of a kind that becomes known, whoever has read it. */
export const onRecord = <K extends RecordKind>(kind: K, hear: (record: Records[K]) => void) =>
  queryClient.getQueryCache().subscribe(({ type, query }) => {
    const record = type === 'updated' && query.queryKey[0] === kind && (query.state.data as Records[K] | null)
    if (record) hear(record)
  })

export const getClassroom = (id: Id) => getRecord('classroom', id)
export const getCourse = (id: Id) => getRecord('course', id)
export const getAssignment = (id: Id) => getRecord('assignment', id)
export const getOrganization = (id: Id) => getRecord('organization', id)
export const getOrganizationBank = (id: Id) => getRecord('organizationBank', id)
export const getUserChat = (id: Id) => getRecord('userChat', id)

export const saveClassroom = (record: ClassroomRecord) => saveRecord('classroom', record.id, record)
export const saveClgClassroom = (record: ClgClassroomRecord) => saveRecord('clgClassroom', record.id, record)
export const saveCourse = (record: CourseRecord) => saveRecord('course', record.id, record)
export const saveAssignment = (record: AssignmentRecord) => saveRecord('assignment', record.id, record)
export const saveOrganization = (record: OrganizationRecord & { id: Id }) =>
  saveRecord('organization', record.id, record)
export const saveOrganizationBank = (id: Id, record: BankAccountRecord) =>
  saveRecord('organizationBank', id, record)
export const saveUserChat = (record: PersonalChatRecord) => saveRecord('userChat', record.id, record)

/** Writes what the channel and the app's own changes say into the records, once for all screens. */
export function keepRecordsCurrent() {
  const follow = (kind: RecordKind, changes: Observable<Told<{ id?: Id }>>) =>
    changes.subscribe(({ record, gone }) => {
      if (gone || record.id === undefined) return
      saveRecord(kind, record.id, renewed(kind, getRecord(kind, record.id), record) as Records[RecordKind])
    })
  const subscriptions = [
    ...Object.entries(changesOf).map(([kind, changes]) => follow(kind as RecordKind, changes())),
    observables.getDraftedCourseObservable().subscribe(({ course, delete: gone }) => {
      if (!gone) saveCourse(course)
    }),
    observables.getLiveClassroomObservable().subscribe(({ delete: ended, ...live }) =>
      changeRecord('classroom', live.channelID, (old) => ({
        ...old,
        broadcasting: !ended,
        broadcastID: ended ? undefined : live.broadcastID,
        broadcastingAdminID: ended ? undefined : live.broadcastingAdminID,
        jitsiBroadcasterID: ended ? undefined : live.jitsiBroadcasterID,
        liveClassHosts: ended ? [] : live.liveClassHosts,
      })),
    ),
    observables
      .getMessageSeenObservable()
      .subscribe((id) => changeRecord('classroom', id, (old) => ({ ...old, unseenMessages: 0 }))),
    // Who has just paid for a course gets into its classrooms again.
    observables.getPaymentPlanUpdateObservable().subscribe(({ id, paymentPlan }) => {
      changeRecord('course', id, (old) => ({ ...old, plan: paymentPlan }))
      for (const [, classroom] of queryClient.getQueriesData<ClassroomRecord>({ queryKey: ['classroom'] }))
        if (classroom && sameId(classroom.courseID ?? '', id))
          changeRecord('classroom', classroom.id, (old) => ({ ...old, coursePlan: paymentPlan }))
    }),
    personalChatObervables
      .getPersonalUserChatSeenObservable()
      .subscribe((id) => changeRecord('userChat', id, (old) => ({ ...old, unseenMessages: 0 }))),
  ]
  return () => subscriptions.forEach((subscription) => subscription.unsubscribe())
}

/** Loads that got no answer run again when the network or the realtime channel is back. */
export function rerunUnanswered() {
  returns++
  void queryClient.refetchQueries({
    type: 'active',
    predicate: ({ state }) => state.status === 'error' && !asFailure(state.error).status,
  })
}
