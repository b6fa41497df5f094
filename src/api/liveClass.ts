import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { DateRangeRecord } from '@/records/attendance'
import type { ClassroomRecord, LiveClassRecord } from '@/records/classroom'
import type { Id, MessageReply } from '@/records/common'
import type { LiveClassReportRecord } from '@/records/liveClass'
import { enterpriseId } from './queries'

/** `broadcasterID` is the conference id of whoever starts the class. */
export const notifyLiveClassroomStart = (classroomId: Id, start: { broadcasterID: string }) =>
  http.post<LiveClassRecord>(classroomService`/v1/channel/${classroomId}/broadcast`, start)

export const notifyLiveClassroomStop = (classroomId: Id) =>
  http.delete(classroomService`/v2/classroom/${classroomId}/broadcast`, { ends: true })

export const getLiveClassroomStatusApi = (classroomId: Id) =>
  http.get<{ broadcasting?: boolean }>(classroomService`/v1/classroom/${classroomId}/broadcast/status`)

export const getMyLiveClassesApi = () =>
  http.list<ClassroomRecord>(classroomService`/v1/enterprise/${enterpriseId()}/live-classes`)

// Participants and hosts

export const participantJoinedApi = (broadcastId: Id, classroomId: Id) =>
  http.post(classroomService`/v1/channel/${classroomId}/broadcast/${broadcastId}/participant/join`, null)

export const participantLeftApi = (broadcastId: Id, classroomId: Id) =>
  http.post(classroomService`/v1/classroom/${classroomId}/broadcast/${broadcastId}/participant/left`, null)

interface HostBody {
  broadcastID: Id
  /** The participant's device marker of this run; never a credential. */
  token: string
  userID: Id
}
export const addUserAsHostInLiveClassApi = (classroomId: Id, host: HostBody) =>
  http.post<LiveClassRecord>(classroomService`/v1/classroom/${classroomId}/live-class/host/add`, host)

export const removeHostFromLiveClassApi = (classroomId: Id, host: HostBody) =>
  http.post<LiveClassRecord>(classroomService`/v1/classroom/${classroomId}/live-class/host/remove`, host)

export const exitFromHostApi = (classroomId: Id, broadcastId: Id) =>
  http.post(classroomService`/v1/classroom/${classroomId}/broadcast/${broadcastId}/live-class/host/exit`)

// A class that is held through an outside meeting link

export const liveThirdpartyStartApi = (classroomId: Id) =>
  http.post(classroomService`/v1/classroom/${classroomId}/broadcast/thirdparty`)

export const liveThirdpartyStopApi = (classroomId: Id) =>
  http.delete(classroomService`/v1/classroom/${classroomId}/broadcast/thirdparty`, { ends: true })

export const addLiveClassUrlApi = (classroomId: Id, link: { url: string }) =>
  http.post(classroomService`/v1/users/${auth.id}/classroom/${classroomId}/live-class/urls`, link)

export const removeLiveClassUrlApi = (classroomId: Id) =>
  http.delete<MessageReply>(classroomService`/v1/users/${auth.id}/classroom/${classroomId}/live-class/url`)

// Afterwards

export const sendliveSectionReteApi = (sessionId: Id, rating: { stars: number }) =>
  http.post(classroomService`/v1/broadcast/${sessionId}/rate`, rating)

interface ReportBody extends DateRangeRecord {
  /** 0 for all. */
  broadcasterID: Id
  enterpriseID?: string
}
export const getOrganizationLiveClassReportApi = (
  report: ReportBody,
  index: number,
  size: number,
  organizationID: Id,
) =>
  http.page<LiveClassReportRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/broadcast/report/${index}/${size}${query({ organizationID })}`,
    report,
  )

/** The document takes the name of a time zone. */
export const classReportAddress = (sessionId: Id) => classroomService`/v1/broadcast/${sessionId}/report/pdf`
