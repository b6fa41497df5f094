export { ChatPageHeader } from './chat/ChatPageHeader'
export { ClassroomMessages } from './classroom/ClassroomMessages'
