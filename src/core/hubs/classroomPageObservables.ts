import type { CourseCertificateRecord } from '@/records/certificate'
import type { ChatMessageRecord } from '@/records/chat'
import type { LiveClassroomDataRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { CourseSubscriberRecord } from '@/records/course'
import type { ClassroomSubscriberRecord } from '@/records/people'
import type { WhiteboardPathRecord } from '@/records/liveClass'
import type { AssessmentRecord, FolderPathEntry } from '@/records/work'
import { pair, signal } from './hub'

/** What the pieces of a classroom page, the chats and the live class tell each other. */
export const ClassroomPageObservables = {
  ...pair<number>()('getSelectedMsgsCountObservable', 'triggerselectedMsgsCountObservables'),
  ...signal('getUnSelectAllMessagesObservables', 'triggerUnSelectAllMessagesObservables'),
  ...pair<{ chatID: Id; page: 'classroom-chat' | 'user-chat'; messages: ChatMessageRecord[] }>()(
    'getDeleteMessageObservables',
    'triggerDeletedMessagesObservables',
  ),
  ...pair<{ classroomID: Id; totalResources?: number; totalAssessments?: number }>()(
    'getCountsObservable',
    'triggerCountsObservable',
  ),
  ...pair<{ channelID: Id; user: ClassroomSubscriberRecord; delete?: boolean }>()(
    'getSubscriberFromRequestObservable',
    'triggerSubscriberFromRequest',
  ),
  ...pair<{ courseID: Id; user: CourseSubscriberRecord; delete?: boolean }>()(
    'getCourseSubscriberObservable',
    'triggerCourseSubscriberObservable',
  ),
  ...pair<boolean>()('getLiveClassFullscreenObservable', 'triggerLiveClassFullScreenObservable'),
  ...signal('getJitsiConnectionFailedObservable', 'triggerJitsiConnectionFailedObservable'),
  ...pair<{ broadcastID: Id; canvas: WhiteboardPathRecord }>()(
    'getWhiteboardCanvasDataObservable',
    'triggerWhiteboardCanvasDataObservable',
  ),
  ...pair<{ broadcastID: Id; pathID: Id }>()(
    'getWhiteboardCanvasClearDataObservable',
    'triggerWhiteboardCanvasClearDataObservable',
  ),
  ...pair<{ broadcastID: Id }>()(
    'getWhiteboardCanvasClearAllDataObservable',
    'triggerWhiteboardCanvasClearAllDataObservable',
  ),
  ...pair<{ whiteboardScreen: boolean; triggeredBySameUser: boolean }>()(
    'getWhiteboardScreenSharingObservable',
    'triggerWhiteboardScreenSharingObservable',
  ),
  ...pair<boolean>()('getGridViewToggledObservable', 'triggerGridViewToggledObservable'),
  ...pair<{ permissionGranted: 'true' | 'false'; jitsiUserID: string }>()(
    'getWhiteBoardWritePermissionObservable',
    'triggerWhiteBoardWritePermissionObservable',
  ),
  ...pair<AssessmentRecord>()('getPreviousAssessmentObservable', 'triggerPreviousAssessmentObservable'),
  ...pair<readonly FolderPathEntry[]>()(
    'getResourseFolderMovedObservable',
    'triggerResourseFolderMovedObservable',
  ),
  ...pair<boolean>()('getMedialPlaybackStateObservable', 'triggerMedialPlaybackStateObservable'),
  ...signal('getLiveClassScreenTouchObservable', 'triggerLiveClassScreenTouchObserver'),
  ...pair<{ certificate: CourseCertificateRecord; delete?: boolean }>()(
    'getCourseCertificateObserver',
    'triggerCourseCertificateObserver',
  ),
  ...pair<LiveClassroomDataRecord | undefined>()(
    'getLiveClassroomDataObservable',
    'triggerLiveClassroomDataObservable',
  ),
  ...pair<string>()('getLiveClassDurationObservable', 'triggerLiveClassDurationObservable'),
  ...pair<boolean>()('getIsClassroomLiveObservable', 'triggerIsClassroomLiveObservable'),
}
