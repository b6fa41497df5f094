import { paymentsPageObservables } from '@/core/hubs/paymentsPageObservables'
import { listFooter } from './makeLoaderUnit'

export const ApiLoader = listFooter(paymentsPageObservables.getLoaderObservable)
