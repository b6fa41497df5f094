import type { Id, PickedFileRecord } from '@/records/common'
import type { OfflineClassroomRecord } from '@/records/offline'
import type { NamedRecord } from '@/records/questionBank'
import type { ResourceRecord } from '@/records/work'

/** A stored file whose title, description and sharing are edited. Its size is in kilobytes. */
export interface EditedFile extends PickedFileRecord {
  resourceId: Id
  description?: string
  downloadAndShareChecked?: boolean
}

/** `classroomId` is the id of a course where `fromCourse` says so. */
export type ResourcesRoutes = {
  UploadResources: {
    classroomId: Id
    folderId?: Id
    document: PickedFileRecord | EditedFile
    fromCourse?: boolean
    isForEdit?: boolean
  }
  UploadWebsiteLink: {
    classroomId: Id
    folderId?: Id
    document?: ResourceRecord
    fromCourse?: boolean
    isForEdit?: boolean
  }
  UploadYoutubeLink: {
    classroomId: Id
    folderId?: Id
    fromCourse?: boolean
    formAddwebsitePage?: boolean
    urlText?: string
    isForEdit?: boolean
    resourceId?: Id
    title?: string
    description?: string
    videoThumbnail?: string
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
