/*
 * Maps the names of the resource screens to loaders that import each screen when its load is
 * called, not when this table is read. ResourcesRoutes types the table, so names and params are
 * declared there and tied to components here.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { ResourcesRoutes } from './params'

/**
 * An import() gives the whole module, so each then picks the component out by its exported name;
 * renaming a screen's export means changing it here too. The keys are the names that moves.push is
 * called with, such as 'UniversityCourses'.
 */
export const resourcesRoutes = defineRoutes<ResourcesRoutes>({
  UploadResources: { load: () => import('./forms/UploadResources').then((m) => m.UploadResources) },
  UploadWebsiteLink: { load: () => import('./forms/UploadWebsiteLink').then((m) => m.UploadWebsiteLink) },
  UploadYoutubeLink: { load: () => import('./forms/UploadYoutubeLink').then((m) => m.UploadYoutubeLink) },
  PlayYoutubeVideo: {
    // The one route here that sets a header option.
    load: () => import('./video/PlayYoutubeVideo').then((m) => m.PlayYoutubeVideo),
    header: 'hidden',
  },
  MoveToFoldersList: { load: () => import('./folders/MoveToFoldersList').then((m) => m.MoveToFoldersList) },
  CourseFileImport: { load: () => import('./folders/CourseFileImport').then((m) => m.CourseFileImport) },
  Downloads: { load: () => import('./downloads/Downloads').then((m) => m.Downloads) },
  DownloadedResources: {
    load: () => import('./downloads/DownloadedResources').then((m) => m.DownloadedResources),
  },
  StorageSettings: { load: () => import('./downloads/StorageSettings').then((m) => m.StorageSettings) },
  QuestionBank: { load: () => import('./questionBank/QuestionBank').then((m) => m.QuestionBank) },
  UniversityCourses: {
    load: () => import('./questionBank/UniversityCourses').then((m) => m.UniversityCourses),
  },
  UniversityCoursesSubject: {
    load: () => import('./questionBank/UniversityCoursesSubject').then((m) => m.UniversityCoursesSubject),
  },
})
