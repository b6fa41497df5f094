import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { ResourcesRoutes } from './params'

export const resourcesRoutes = defineRoutes<ResourcesRoutes>({
  UploadResources: notBuilt,
  UploadWebsiteLink: notBuilt,
  UploadYoutubeLink: notBuilt,
  PlayYoutubeVideo: notBuilt,
  MoveToFoldersList: notBuilt,
  CourseFileImport: notBuilt,
  Downloads: notBuilt,
  DownloadedResources: notBuilt,
  StorageSettings: notBuilt,
  QuestionBank: notBuilt,
  UniversityCourses: notBuilt,
  UniversityCoursesSubject: notBuilt,
})
