import { pair } from '@/core/hubs/hub'

export const pageObservables = {
  ...pair<boolean>()('getSignupDisableObservable', 'triggerSignupDisableObservable'),
}

let disabled = false
/** Sign-up counts as open until the institution says otherwise. */
export const isSignupDisabled = () => disabled
export const setSignupDisabled = (value: boolean) => void (disabled = value)
