import { pair } from '@/core/hubs/hub'

/** The seeks by repeated taps, as the two sides of the player show them. */
export const videoPlayerObservables = {
  ...pair<number>()('getPlayerForwardSeekTimeObservable', 'triggerPlayerForwardSeekTimeObservable'),
  ...pair<number>()('getPlayerBackwardSeekTimeTimeObservable', 'triggerPlayerBackwardSeekTimeTimeObservable'),
  ...pair<boolean>()('getShowRippleBackwardbservable', 'triggerShowRippleBackwardObservable'),
  ...pair<boolean>()('getShowRippleForwardbservable', 'triggerShowRippleForwardObservable'),
}
