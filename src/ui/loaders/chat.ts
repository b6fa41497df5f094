import { pair } from '@/core/hubs/hub'
import { listFooter } from './makeLoaderUnit'

/** For the classroom chat and a course's resources; also tells when a message has been touched. */
export const apiLoaderObservables = {
  ...pair<boolean>()('getLoaderObservable', 'triggerLoaderObservable'),
  ...pair<true>()('getMsgClickedObservable', 'triggerMsgClickedObservable'),
}

export const ApiLoader = listFooter(apiLoaderObservables.getLoaderObservable, 'small')
