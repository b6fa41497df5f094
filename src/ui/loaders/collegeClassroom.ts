import { apiLoaderObservables } from '@/core/hubs/collegeClassroomObservables'
import { listFooter } from './makeLoaderUnit'

export const ApiLoader = listFooter(apiLoaderObservables.getLoaderObservable)
