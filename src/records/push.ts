/** What a push tells of. A service that is newer than the app may send others. */
export type PushKind =
  | 'user_chat_message'
  | 'classroom_chat'
  | 'classroom_live'
  | 'add_to_classroom'
  | 'course_enquiry'
  | 'join_to_course'
  | 'add_to_course'
  | 'certificate_alert'
  | 'notice_board'
  | 'notification'

/** The texts that travel with a push. */
export interface PushData {
  type?: string
  id?: string
  chat_id?: string
  user_id?: string
  classroom_id?: string
  course_id?: string
  uID?: string
}

export interface PushPayloadRecord {
  notification?: { title?: string; body?: string }
  data?: PushData
  userInteraction?: boolean
}
