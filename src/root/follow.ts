import { keepRecordsCurrent, rerunUnanswered } from '@/core/kept/cache'
import { removePrivateFiles } from '@/core/kept/deviceFiles'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import {
  changeUser,
  getFirebaseTokenObservable,
  getSessionEndObservable,
  setWebsocketDisonnectedTime,
} from '@/core/user/session'
import { onReturn, watchNetwork } from '@/core/services/connection'
import { currentAppState, listenToAppState } from '@/platform/appState'
import { listenToLinks } from '@/platform/deepLinks'
import { isWeb } from '@/platform/os'
import { followClassrooms } from '@/resources/offline/follow'
import { handleAppstate } from './appState'
import { sendCrashReport } from './crashReports'
import { followWaitingLinks, handleOpenURL } from './links'
import { refreshUserData, registerPushNotification } from './loads'
import { followVersions } from './newest'
import { followZone, noteCall } from './newZone'
import { startPushes } from './pushes'
import { followOtherWindows } from './otherWindows'
import { onLoginState, start, stopStartup } from './startup'
import { resumeLoads, stopLoads } from './startupLoad'
import { root } from './state'
import { endTokensWithSession } from './tokens'
import { userWebsocket } from './userWebsocket'
import { onVideoRequest } from './videoRequests'

/** Starts the app and everything that the root follows; the result undoes it. */
export function startApp(): () => void {
  const subscriptions = [
    observables.getAppLoginState().subscribe(onLoginState),
    observables.getWebsocketDisconnectObservable().subscribe(() => userWebsocket.disconnect(true)),
    observables.getInternetReachableObservable().subscribe((reachable) => {
      if (reachable) void sendCrashReport()
    }),
    endTokensWithSession(),
    getSessionEndObservable().subscribe(({ isRefused }) => isRefused || void removePrivateFiles()),
    observables.getNavigationContainerLoadedObservable().subscribe(followWaitingLinks),
    observables.getPageRouteObservable().subscribe((pageName) => root.set({ pageName: pageName ?? '' })),
    observables
      .getShowGatewayDownDialogObservable()
      .subscribe((showGatewayDownDialog) => root.set({ showGatewayDownDialog })),
    observables.getShowVideoPlayerModalObservable().subscribe(onVideoRequest),
    ClassroomPageObservables.getLiveClassroomDataObservable().subscribe((liveClassroomData) =>
      root.set({ liveClassroomData }),
    ),
    observables
      .getTeamMemberObservable()
      .subscribe(({ organizationID, role }) => void changeUser((old) => ({ ...old, organizationID, role }))),
    getFirebaseTokenObservable().subscribe(registerPushNotification),
    // A new role or name may have been told while the channel was away.
    observables.getSocketReconnectionObservable().subscribe(refreshUserData),
  ]
  const stop = [
    watchNetwork(userWebsocket),
    onReturn(resumeLoads),
    onReturn(rerunUnanswered),
    followOtherWindows(),
    keepRecordsCurrent(),
    followClassrooms(),
    listenToAppState(handleAppstate),
    isWeb ? () => undefined : followZone(),
    listenToLinks((url) => {
      noteCall()
      handleOpenURL({ url })
    }),
    startPushes(),
  ]
  followVersions()
  if (currentAppState() === 'active') handleAppstate('active')
  void start()
  return () => {
    setWebsocketDisonnectedTime(undefined)
    observables.triggerInternetReachableObservable(undefined)
    subscriptions.forEach((subscription) => subscription.unsubscribe())
    stop.forEach((end) => end())
    stopStartup()
    stopLoads()
    userWebsocket.disconnect()
    root.reset()
  }
}
