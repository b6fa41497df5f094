import type { ClassroomRecord } from '@/records/classroom'
import type { Id, PickedFileRecord } from '@/records/common'
import type { ResourceRecord } from '@/records/work'

type Loose = Record<string, unknown>

export type ResourcesRoutes = {
  UploadResources: {
    classroomId?: Id
    folderId?: Id
    document: PickedFileRecord | ResourceRecord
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
  CourseFileImport: { classroomId: Id; isFromCourse?: boolean; selectedResources?: ResourceRecord[] }
  Downloads: undefined
  DownloadedResources: { data: { classroom: ClassroomRecord; resources: ResourceRecord[] } }
  StorageSettings: undefined
  QuestionBank: { organizationId?: Id; navigationFrom?: string } | undefined
  UniversityCourses: { university: Loose }
  UniversityCoursesSubject: { course: Loose }
}
