import { pair } from '@/core/hubs/hub'

/** Tells the login pages and the account rows that the session stands: they end their spinners. */
export const chooseAccountObservables = {
  ...pair<boolean>()('getUserItemLoaderObservable', 'triggerUserItemLoaderObserver'),
}
