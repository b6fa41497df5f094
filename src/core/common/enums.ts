/** The values are part of what the services send and expect. */

export const LoginState = { loggedIn: 0, init: 1, need_login: 2 } as const
export type LoginState = (typeof LoginState)[keyof typeof LoginState]

export const ClassroomRole = {
  ADMIN: 'ADMIN',
  TUTOR: 'BROADCASTER',
  SUBSCRIBER: 'FOLLOWER',
  GUEST: 'GUEST',
  ANALYST: 'ANALYST',
} as const

export const CourseRole = { ...ClassroomRole, COURSE_MANAGER: 'COURSE_MANAGER', OWNER: 'OWNER' } as const

export const UserRole = {
  ADMIN: 'ADMIN',
  OWNER: 'OWNER',
  ANALYST: 'ANALYST',
  COURSE_ADMIN: 'COURSE_ADMIN',
  USER: 'USER',
  COUNCILOR: 'COUNCILOR',
  PRINCIPAL: 'PRINCIPAL',
  FINANCE_MANAGER: 'FINANCE_MANAGER',
} as const

export const CourseTypes = { LIVE: 0, RECORDED: 1 } as const

/** The kinds of what lies among the resources of a classroom or course. */
export const ResourceType = { FILE: 0, YOUTUBE_VIDEO: 1, FOLDER: 2, WEBSITE_LINK: 3 } as const

export const LearningPathType = {
  LEARNING_PATH: 0,
  VIDEO: 1,
  ASSESSMENT: 2,
  RESOURCES: 3,
  YOUTUBE_VIDEO: 4,
} as const

export const CertificateStatus = { PROCESSING: 0, APPROVED: 1 } as const

export const AssessmentType = { CLASS_TEST: 0, INTERNAL_EXAM: 1 } as const

export const ClassroomPaymentType = {
  MONTHLY: 0,
  ONE_TIME: 1,
  ENTIRE_COURSE: 2,
  MODULE_WISE: 3,
  CUSTOM_PAYMENT: 4,
} as const

/** The kinds of chat messages. Files are a `MESSAGE`, too: their content type tells more. */
export const ChannelMsgType = { MESSAGE: 0, WEBSITE_LINK_MSG: 5, YOUTUBE_LINK_MSG: 6 } as const

/** Whom a tutor's leave is told, and what about it. */
export const NotificationType = {
  TO_LEAVE_SUBSTITUTE_TUTOR: 0,
  TO_LEAVE_ANNOUNCED_TUTOR: 1,
  LEAVE_ANNOUNCE_DATA_TO_HOD_AND_STUDENTS: 2,
  LEAVE_SUBSTITUTE_APPROVED_DATA_TO_STUDENTS: 3,
  LEAVE_CANCEL_DATA_TO_MEMBERS: 4,
} as const
export const NotificationStatusType = { ACCEPTED: 0, REJECTED: 1 } as const

export const FeeDiscountTypes = { PERCENTAGE: 0, AMOUNT: 1 } as const
export const ClassroomPackage = { PAID: 0, FREE: 1, MULTIPLAN: 2 } as const
export const HttpMethod = { GET: 'GET', POST: 'POST', PUT: 'PUT', DELETE: 'DELETE' } as const
export type HttpMethod = keyof typeof HttpMethod
