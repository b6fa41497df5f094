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
