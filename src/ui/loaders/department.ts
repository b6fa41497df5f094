import { departmentObservable } from '@/core/hubs/departmentObservable'
import { listFooter } from './makeLoaderUnit'

export const ApiLoader = listFooter(departmentObservable.getLoaderObservable)
