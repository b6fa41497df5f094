export { ChatPageHeader } from './chat/ChatPageHeader'
export { isWriting } from './chat/composer/drafts'
export { ClassroomMessages } from './classroom/ClassroomMessages'
