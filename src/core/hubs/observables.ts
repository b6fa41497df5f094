/*
 * Builds one object by spreading the results of `pair`, `held` and `signal`, each with a subject
 * of its own behind a getter and a trigger. A trigger calls the listeners one after another before
 * it returns. A plain pair or signal keeps nothing, so whoever subscribes afterwards misses the
 * event, while the four `held` entries hand their current value to a new listener during
 * `subscribe`. Names must stay unique here, since a later spread replaces an earlier function of
 * the same name. `keepRecordsCurrent` writes some of these events into the shared records.
 */
import type { AssessmentParticipantRecord } from '@/records/assessment'
import type { ChatMessageRecord } from '@/records/chat'
import type { ClassroomRecord, LiveClassRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { ComplaintMessageRecord, ComplaintRecord } from '@/records/complaint'
import type { CouponRecord } from '@/records/coupon'
import type { CourseRecord } from '@/records/course'
import type { OrganizationRecord } from '@/records/enterprise'
import type { FeePlanRecord, PaymentRecord } from '@/records/fee'
import type { LearningPathItemRecord } from '@/records/learningPath'
import type { AnnouncementRecord } from '@/records/notice'
import type { PushPayloadRecord } from '@/records/push'
import type { TutorRegisterRecord } from '@/records/register'
import type { BankAccountRecord, UserRecord } from '@/records/user'
import type {
  AssessmentRecord,
  CourseEnquiryRecord,
  NotificationRecord,
  ResourceRecord,
  ScheduleRecord,
} from '@/records/work'
import type { LoginState } from '@/core/common/enums'
import { held, pair, signal } from './hub'

/**
 * Events of this shape can arrive out of order when triggers nest. If the first listener hears
 * message 1 and triggers message 2 from within its call, the second listener hears 2 and then 1,
 * because a plain pair delivers the value of each call as it was given. Listeners that append must
 * not take arrival order for message order.
 */
export interface ClassroomMessageEventRecord {
  /**
   * Compare it with `sameId` rather than `===`, since an id may come as a number or as its text:
   * `keyOf` turns 7 and '7' into the same cache key.
   */
  channelID: Id
  /**
   * `publish` hands the same object to each listener without copying it, so a listener that
   * altered the message would alter it for those called later. Make a changed copy instead.
   */
  message: ChatMessageRecord
}
/**
 * One shape serves both a change and a removal, so a listener has to look at `delete` before it
 * stores `channel`. Otherwise it would put a removed classroom back.
 */
export interface ClassroomEvent {
  /**
   * Required for a removal too, which lets a listener read from it which classroom has gone.
   */
  channel: ClassroomRecord
  /**
   * Left out, it reads as false: `{ channel }` tells of a classroom that is there, `{ channel,
   * delete: true }` of one that has gone. The name is a reserved word, so destructuring has to
   * rename it, as `keepRecordsCurrent` does with `delete: gone`.
   */
  delete?: boolean
  /** Set for a course of a college classroom. */
  collegeClassroomID?: Id
}
/**
 * Drafts travel on a subject of their own, `getDraftedCourseObservable`, with a similar shape that
 * adds `isCoursePublished` but has no `programID`. A trigger on one doesn't reach the listeners of
 * the other, so code that must know of both subscribes twice.
 */
export interface CourseEvent {
  course: CourseRecord
  /**
   * Together with `programID` it tells two cases apart: `{ course, programID: 4 }` is a course
   * made under program 4, and the same with `delete: true` is one removed from it.
   */
  delete?: boolean
  /** Set for a course made or removed under a program. */
  programID?: Id
}
/**
 * Sent through a plain pair, so the player has to be subscribed before a request is triggered. A
 * request that comes earlier is lost, and the sender isn't told, since a trigger returns nothing.
 */
export interface VideoRequest {
  videoUri: string
  videoTitle: string
  /**
   * Required, so each sender has to decide it. Leaving it out fails to compile instead of quietly
   * reading as false.
   */
  allowPictureInPicture: boolean
}
/**
 * Values are `unknown` rather than `any`, so a reader must check or cast a field before using it.
 * The attendance report is passed on in this form.
 */
type Loose = Record<string, unknown>
/**
 * Only `id` has a known type; other fields stay `unknown`. The held participation event also
 * allows undefined and starts with it, so its listeners are called with undefined on subscribing
 * until something is triggered, and triggering undefined empties it again.
 */
type Content = { id: Id } & Loose

/** The app-wide events, in the order in which features grew. */
export const observables = {
  ...pair<LoginState>()('getAppLoginState', 'setAppLoginState'),
  ...pair<ChatMessageRecord>()('getChatMessageObservable', 'triggerChatMessageObserver'),
  ...pair<Id>()('getChatHistoryUnseenCountObservable', 'triggerChatHistoryUnseenCountObservables'),
  ...pair<ClassroomMessageEventRecord>()(
    'getClassroomMessageObservable',
    'triggerClassroomMessageObservable',
  ),
  ...pair<ClassroomEvent>()('getClassroomObservables', 'triggerClassroomObservables'),
  ...pair<LiveClassRecord>()('getLiveClassroomObservable', 'triggerLiveClassroomObservable'),
  ...pair<{ questionaire: AssessmentRecord; delete?: boolean }>()(
    'getAssessmentObservable',
    'triggerAssessmentObservable',
  ),
  ...pair<{ questionaireID: Id; participant: AssessmentParticipantRecord }>()(
    'getAssessmentParticipantsObservable',
    'triggerAssessmentParticipantsObservable',
  ),
  ...pair<AssessmentRecord>()('getAssessmentSubmitObservable', 'triggerAssessmentSubmitObservable'),
  ...pair<Id>()('getMessageSeenObservable', 'triggerMessageSeenObservable'),
  ...pair<{ channelID: Id; resource: ResourceRecord; delete?: boolean }>()(
    'getResourcesWebsocketObservable',
    'triggerResourcesWebsocketObservable',
  ),
  ...pair<boolean>()('getLoaderObservable', 'triggerLoaderObservable'),
  ...pair<PushPayloadRecord>()('getPushNotificationObservable', 'triggerPushNotificationObservable'),
  ...pair<UserRecord>()('getAppUserObservable', 'triggerAppUserObservable'),
  ...pair<CourseEvent>()('getCourseObservables', 'triggerCourseObservable'),
  ...pair<{ id: Id; paymentPlan: FeePlanRecord }>()(
    'getPaymentPlanUpdateObservable',
    'triggerPaymentPlanUpdateObservable',
  ),
  ...pair<{ courseID: Id; payment: PaymentRecord }>()('getPaymentObservable', 'triggerPaymentObservable'),
  ...pair<unknown>()('getPaymentDueListObservable', 'triggerPaymentDueListObservable'),
  ...pair<string>()('getAppStateObservable', 'triggerAppStateObservable'),
  ...pair<CourseEnquiryRecord>()('getCourseEnquiryObservable', 'triggercourseEnquiryObservable'),
  ...signal('getSocketReconnectionObservable', 'triggerSocketReconnectionObservable'),
  ...pair<{ organization: OrganizationRecord; delete?: boolean }>()(
    'getOrganizationObservable',
    'triggerOrganizationObservable',
  ),
  ...pair<unknown>()('getPaymentSuccessObservable', 'triggerPaymentSuccessObservable'),
  ...pair<BankAccountRecord>()(
    'getOrganizationBankDetailsObservable',
    'triggerOrganizationBankDetailsObservable',
  ),
  ...pair<{ organizationID?: Id; role?: UserRecord['role'] }>()(
    'getTeamMemberObservable',
    'triggerTeamMemberObservable',
  ),
  ...pair<{ classroomID: Id; schedule: ScheduleRecord; delete?: boolean; scrollToItem?: boolean }>()(
    'getClassroomScheduleObservable',
    'triggerClassroomScheduleObservable',
  ),
  ...pair<unknown>()('getStudentRegisterObservable', 'triggerStudentRegisterObservable'),
  ...pair<{ tutor: TutorRegisterRecord; delete?: boolean }>()(
    'getTutorRegisterObservable',
    'triggerTutorRegisterObservable',
  ),
  ...pair<{ notice: AnnouncementRecord; delete?: boolean }>()(
    'getAnnouncementObservable',
    'triggerAnnouncementObservable',
  ),
  ...pair<{ course: CourseRecord; delete?: boolean; isCoursePublished?: boolean }>()(
    'getDraftedCourseObservable',
    'triggerDraftedCourseObservable',
  ),
  ...pair<boolean>()('getContentPlayerFullscreenObservable', 'triggerContentPlayerFullscreenObservable'),
  ...pair<{ content: LearningPathItemRecord; learningPathId: Id; delete?: boolean; isNew?: boolean }>()(
    'getLearningPathContentObservable',
    'triggerLearningPathContentObservable',
  ),
  ...held<LearningPathItemRecord>({ id: '' })(
    'getCurrentLearningPathContentObservable',
    'triggerCurrentLearningPathContentObservable',
  ),
  ...signal('getPlayerScreenChangeStateObservable', 'triggerPlayerScreenChangeStateObservable'),
  ...pair<LearningPathItemRecord>()(
    'getLearningPathContentDurationUpdateObservable',
    'triggerLearningPathContentDurationUpdateObservable',
  ),
  ...pair<{ id: Id; value: boolean }>()(
    'getLpModuleItemToggledObservable',
    'triggerLpModuleItemToggledObservable',
  ),
  ...pair<boolean>()('getKeyboardAvoidViewObservable', 'triggerKeyboardAvoidViewObservable'),
  ...pair<AssessmentRecord>()(
    'getLearningPathAssessmentParticipatedObservable',
    'triggerLearningPathAssessmentParticipatedObservable',
  ),
  ...pair<LearningPathItemRecord>()(
    'getUpdateRecordedCourseLearningPathObservable',
    'triggerUpdateRecordedCourseLearningPathObservable',
  ),
  ...pair<{ folderToRename?: ResourceRecord; classroomID: Id; fromCourse?: boolean }>()(
    'getShowFolderAddDialogObservable',
    'triggerShowFolderAddDialogObservable',
  ),
  ...pair<CouponRecord>()('getShowCouponCodesObservable', 'triggerShowCouponCodesObservable'),
  ...pair<readonly Id[]>()('getCourseResourcesImportObservable', 'triggerCourseResourcesImportObservable'),
  ...pair<{ courseID: Id; resource: ResourceRecord; delete?: boolean }>()(
    'getCourseResourcesObservable',
    'triggerCourseResourcesObservable',
  ),
  ...held<boolean | null | undefined>(undefined)(
    'getInternetReachableObservable',
    'triggerInternetReachableObservable',
  ),
  ...held<string | undefined>(undefined)('getPageRouteObservable', 'triggerPageRouteObservable'),
  ...pair<ComplaintRecord>()('getUserComplaintObservable', 'triggerUserComplaintObservable'),
  ...pair<ComplaintRecord>()('getResolvedComplaintObservable', 'triggerResolvedComplaintObservable'),
  ...pair<ComplaintMessageRecord>()('getComplaintsReplyObservable', 'triggerComplaintsReplyObservable'),
  ...pair<number>()('getComplaintsUnseenMsgCountObservable', 'triggerComplaintsUnseenMsgCountObservable'),
  ...signal('getLoadUnseenMsgCountObservable', 'triggerLoadUnseenMsgCountObservable'),
  ...pair<VideoRequest>()('getShowVideoPlayerModalObservable', 'triggerShowVideoPlayerModalObservable'),
  ...signal('getShowCertificateDetailsObservable', 'triggerShowCertificateDetailsObservable'),
  ...pair<boolean>()(
    'getStripeSubscriptionInitiatedObservable',
    'triggerStripeSubscriptionInitiatedObservable',
  ),
  ...pair<string>()('getPasseowdErrorMsgObservable', 'triggerPasseowdErrorMsgObservable'),
  ...pair<{ report: Loose; delete?: boolean }>()(
    'getsessionWiseAttendanceReportObservable',
    'triggersessionWiseAttendanceReportObservable',
  ),
  ...pair<{ notification: NotificationRecord; delete?: boolean }>()(
    'getNotificationWebsocketObservable',
    'triggerNotificationWebsocketObservable',
  ),
  ...pair<boolean>()('getChangeRecordedCourseIconObservable', 'triggerChangeRecordedCourseIconObservable'),
  ...pair<boolean>()(
    'getChangeRecordedCourseCoverPicObserverObservable',
    'triggerChangeRecordedCourseCoverPicObserverObservable',
  ),
  ...pair<unknown>()('getCertificateTemplateObservable', 'triggerCertificateTemplateObservable'),
  ...held<Content | undefined>(undefined)(
    'getStudentParticipationObservable',
    'triggerStudentParticipationObserverObservable',
  ),
  ...pair<{ classroomID: Id; classParticipation: Content; delete?: boolean }>()(
    'getStudentParticipationsObservable',
    'triggerStudentParticipationsObservable',
  ),
  ...signal('getNavigationContainerLoadedObservable', 'triggerNavigationContainerLoadedObservable'),
  ...signal('getWebsocketDisconnectObservable', 'triggerWebsocketDisconnectObservable'),
  ...pair<boolean>()('getShowGatewayDownDialogObservable', 'triggerShowGatewayDownDialogObservable'),
  ...pair<boolean>()('getForceCloseModalObservable', 'triggerForceCloseModalObservable'),
}
