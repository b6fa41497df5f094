/*
 * Carries changes of personal chats and their messages to the current listeners. The seen event
 * holds just a chat's id, for which `keepRecordsCurrent` sets `unseenMessages` to 0.
 */
import type { ChatMessageRecord, PersonalChatRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import { pair } from './hub'

/**
 * Used by two separate subjects: a listener of last-message updates doesn't hear the general chat
 * changes.
 */
export interface PersonalChatEventRecord {
  chat: PersonalChatRecord
  delete?: boolean
}
export interface PersonalChatMessageEventRecord {
  chatID: Id
  message: ChatMessageRecord
  delete?: boolean
}

export const personalChatObervables = {
  ...pair<PersonalChatEventRecord>()('getPersonalUserChatObservable', 'triggerPersonalUserChatObservable'),
  ...pair<Id>()('getPersonalUserChatSeenObservable', 'triggerPersonalUserChatSeenObservable'),
  ...pair<PersonalChatMessageEventRecord>()(
    'getPersonalUserChatMessageObservable',
    'triggerPersonalUserChatMessageObservable',
  ),
  ...pair<PersonalChatEventRecord>()(
    'getLastChatMessageUpdateObservable',
    'triggerLastChatMessageUpdateObservable',
  ),
}
