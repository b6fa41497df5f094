import { apiLoaderObservables as sections } from '@/core/hubs/collegeClassroomObservables'
import { listFooter } from './makeLoaderUnit'

export const ApiLoader = listFooter(sections.getLoaderObservable)
