import type { Client, IMessage } from '@stomp/stompjs'
import { withStomp, type Stomp } from '@/platform/stomp'
import type { AssignmentRecord } from '@/records/assignment'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { RealtimeMessageRecord } from '@/records/enterprise'
import type { UserRecord } from '@/records/user'
import type { AssessmentRecord } from '@/records/work'
import { environmentsProd } from './env'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { classLessonPlanObervables } from '@/core/hubs/classLessonPlanObervables'
import { apiLoaderObservables as sections } from '@/core/hubs/collegeClassroomObservables'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import { observables } from '@/core/hubs/observables'
import { paymentsPageObservables } from '@/core/hubs/paymentsPageObservables'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'
import { fromChannel } from '@/core/kept/changes'
import {
  auth,
  getEnterprise,
  getWebsocketDisonnectedTime,
  keepUser,
  setWebsocketConnected,
  setWebsocketDisonnectedTime,
} from '@/core/user/session'
import { readReply } from './readReply'

/** A frame that lacks its record tells nothing. */
const having =
  <K extends string, D extends Record<K, object>>(record: K, tell: (data: D) => void) =>
  (data: D) => {
    if (data?.[record]) tell(data)
  }

/** Where the `data` of each type of frame goes. */
const routes = {
  classroom_message: observables.triggerClassroomMessageObservable,
  classrooms: observables.triggerClassroomObservables,
  course: observables.triggerCourseObservable,
  live_class: observables.triggerLiveClassroomObservable,
  classroom_resource: observables.triggerResourcesWebsocketObservable,
  course_resource: observables.triggerCourseResourcesObservable,
  classroom_assessment: ({ questionaire, ...data }: { questionaire: AssessmentRecord; delete?: boolean }) =>
    observables.triggerAssessmentObservable({
      ...data,
      questionaire: fromChannel('assessment', questionaire),
    }),
  classroom_assessment_participant: observables.triggerAssessmentParticipantsObservable,
  classroom_subscriber: ClassroomPageObservables.triggerSubscriberFromRequest,
  course_subscriber: ClassroomPageObservables.triggerCourseSubscriberObservable,
  course_enquiry: observables.triggercourseEnquiryObservable,
  course_payment: observables.triggerPaymentObservable,
  whiteboard_paths: ClassroomPageObservables.triggerWhiteboardCanvasDataObservable,
  whiteboard_clear: ClassroomPageObservables.triggerWhiteboardCanvasClearDataObservable,
  whiteboard_clear_all: ClassroomPageObservables.triggerWhiteboardCanvasClearAllDataObservable,
  team_member: observables.triggerTeamMemberObservable,
  classroom_schedule: observables.triggerClassroomScheduleObservable,
  user_profile: (data: UserRecord) => keepUser(data),
  notice_board: observables.triggerAnnouncementObservable,
  course_draft: (data: { course: CourseRecord; delete?: boolean }) =>
    observables.triggerDraftedCourseObservable({ ...data, isCoursePublished: false }),
  classroom_assignment: ({ assignment, ...data }: { classroomID: Id; assignment: AssignmentRecord }) =>
    assignmentObservables.triggerAssignmentObservable({
      ...data,
      assignment: fromChannel('assignment', assignment),
    }),
  classroom_assignment_student: assignmentObservables.triggerStudentAssignmentObservable,
  department: departmentObservable.triggerDepartmentObservable,
  program: departmentObservable.triggerProgramObservable,
  clg_classroom: sections.triggerClgClassroomObservable,
  clg_classroom_student: sections.triggerClgClassroomStudentsObservable,
  stripe_subscription: having('subscription', paymentsPageObservables.triggerStripeSubscriptionObservable),
  stripe_payment_method: having(
    'paymentMethod',
    paymentsPageObservables.triggerStripePaymentMethodObservable,
  ),
  stripe_invoice: having('invoice', paymentsPageObservables.triggerStripeInvoiceObservable),
  'session-wise-attendance': observables.triggersessionWiseAttendanceReportObservable,
  notification: observables.triggerNotificationWebsocketObservable,
  organization: having('organization', observables.triggerOrganizationObservable),
  'user-chat': personalChatObervables.triggerPersonalUserChatObservable,
  'user-message': personalChatObervables.triggerPersonalUserChatMessageObservable,
  'class-participation': observables.triggerStudentParticipationsObservable,
  'course-syllabus': classLessonPlanObervables.triggerCourseSyllabusObservable,
  lesson_plan: classLessonPlanObervables.triggerClassroomLessonPlanObservable,
} satisfies Record<string, (data: never) => void>

const retryAfter = 3000
/** A server gives a sign of life every 25 seconds. */
const longestSilence = 60_000
const lookEvery = 5000

/** The one realtime channel: it only receives, and reconnects by itself while somebody is signed in. */
export class UserWebsocket {
  client: Client | undefined
  connected = false
  connecting = false
  autoReconnect = false
  internetReachable: boolean | null | undefined = false
  #retry: ReturnType<typeof setTimeout> | undefined
  #attempt = 0
  #watcher: ReturnType<typeof setInterval> | undefined
  #silence = 0
  /** Of the last look, or of a sign of life since. Not the steady clock, which may stand still in sleep. */
  #seen = 0
  /** Undefined until a sign of life was heard; after one silence without any, the server counts as one that gives none. */
  #hasPulse: boolean | undefined

  connect() {
    if (this.connecting || this.connected) return
    clearTimeout(this.#retry)
    this.connecting = this.autoReconnect = true
    const attempt = ++this.#attempt
    const isWanted = () => attempt === this.#attempt
    withStomp((stomp) => isWanted() && this.#open(stomp))
  }

  #open({ Client, SockJS }: Stomp) {
    const userId = auth.id
    let socket: WebSocket & { onheartbeat?: () => void }
    try {
      socket = new SockJS(environmentsProd.websocketUrl) as WebSocket
    } catch {
      return this.#lost(this.client)
    }
    socket.onheartbeat = () => {
      this.#hasPulse = true
      if (client === this.client) this.#hear()
    }
    const client = new Client({
      webSocketFactory: () => socket,
      reconnectDelay: 0,
      // A server that takes the connection but never answers counts as a failed attempt.
      connectionTimeout: 15_000,
      connectHeaders: { Authorization: auth.token ?? '', enterpriseID: getEnterprise().enterpriseID ?? '' },
      onConnect: () => {
        if (client !== this.client) return void client.deactivate()
        this.connected = true
        setWebsocketConnected(true)
        // Before anything is loaded again: what happens after that load must arrive.
        client.subscribe(`/topic/updates_${userId}`, (frame) => this.#receive(client, frame))
        this.connecting = false
        this.#watch(client)
        if (!(getWebsocketDisonnectedTime() instanceof Date)) return
        setWebsocketDisonnectedTime('')
        observables.triggerSocketReconnectionObservable(true)
      },
      onStompError: () => void client.deactivate(),
      onWebSocketClose: () => this.#lost(client),
    })
    this.client = client
    client.activate()
  }

  disconnect(autoReconnect = false) {
    clearTimeout(this.#retry)
    this.autoReconnect = autoReconnect
    const { client, connecting } = this
    this.#attempt++
    this.connecting = false
    if (!client) return connecting ? this.#retryLater() : undefined
    this.#drop() // from here on the old client's callbacks are ignored
    void client.deactivate()
    this.#retryLater()
  }

  /** What was connected over another network is dead, though nobody has closed it. */
  renew() {
    if (!this.connected) return
    this.#lost(this.client)
    this.connect()
  }

  #hear() {
    this.#silence = 0
    this.#seen = Date.now()
  }

  /** Takes a long silence for a loss: a line may die without being closed, as while the device sleeps. */
  #watch(client: Client) {
    this.#hear()
    this.#watcher = setInterval(() => {
      const now = Date.now()
      const passed = Math.max(lookEvery, now - this.#seen)
      this.#seen = now
      this.#silence += passed
      // Whatever has arrived during a sleep is heard before the next look.
      if (passed > 2 * lookEvery) this.#silence = Math.min(this.#silence, longestSilence - lookEvery)
      if (this.#hasPulse === false || this.#silence < longestSilence) return
      this.#hasPulse ??= false
      this.#lost(client)
    }, lookEvery)
  }

  onWebsocketMessageReceived({ type, data }: RealtimeMessageRecord) {
    if (Object.hasOwn(routes, type)) (routes[type as keyof typeof routes] as (data: unknown) => void)(data)
  }

  #receive(client: Client, frame: IMessage) {
    if (client !== this.client) return
    this.#hear()
    let message: RealtimeMessageRecord
    try {
      message = readReply(frame.body)
    } catch {
      return
    }
    this.onWebsocketMessageReceived(message)
  }

  #lost(client: Client | undefined) {
    if (client !== this.client) return
    if (!(getWebsocketDisonnectedTime() instanceof Date)) setWebsocketDisonnectedTime(new Date())
    this.#drop()
    void client?.deactivate()
    this.#retryLater()
  }

  #drop() {
    clearInterval(this.#watcher)
    this.client = undefined
    this.connected = this.connecting = false
    setWebsocketConnected(false)
  }

  #retryLater() {
    clearTimeout(this.#retry)
    if (!this.autoReconnect || !this.internetReachable) return
    this.#retry = setTimeout(() => {
      if (this.autoReconnect) this.connect()
    }, retryAfter)
  }
}
