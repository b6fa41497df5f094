import type { Id, PickedFileRecord } from '@/records/common'
import type { OfflineClassroomRecord } from '@/records/offline'
import type { NamedRecord } from '@/records/questionBank'
import type { ResourceRecord } from '@/records/work'

/** `classroomId` is the id of a course where `fromCourse` says so; `resourceId` names what is edited in its folder. */
export type ResourcesRoutes = {
  UploadResources: {
    classroomId: Id
    folderId?: Id
    /** What was picked to be added. */
    document?: PickedFileRecord
    fromCourse?: boolean
    resourceId?: Id
  }
  UploadWebsiteLink: {
    classroomId: Id
    folderId?: Id
    fromCourse?: boolean
    resourceId?: Id
  }
  UploadYoutubeLink: {
    classroomId: Id
    folderId?: Id
    fromCourse?: boolean
    urlText?: string
    /** What its author has typed about it before. */
    description?: string
    resourceId?: Id
  }
  PlayYoutubeVideo: { originalFile: string }
  MoveToFoldersList: { document: ResourceRecord; classroomId: Id; fromCourse: boolean }
  CourseFileImport: { classroomId: Id; isFromCourse?: boolean; selectedResources?: readonly Id[] }
  Downloads: undefined
  DownloadedResources: { data: OfflineClassroomRecord }
  StorageSettings: undefined
  QuestionBank: { organizationId?: Id; navigationFrom?: string } | undefined
  UniversityCourses: { university: NamedRecord }
  UniversityCoursesSubject: { course: NamedRecord }
}
