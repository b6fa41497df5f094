import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { useEffect } from 'react'
import { LoginState } from '@/core/common/enums'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import { BgDownloadModule } from '@/core/kept/deviceFiles'
import { setCurrentRouteName } from '@/core/user/session'
import { variables } from '@/core/common/theme'
import { followHeading } from '@/platform/heading'
import { AppExitControlModule } from '@/platform/leaveApp'
import { addBackHandler, startBack } from '@/ui/navigation/back'
import { navigationRef } from '@/ui/navigation/moves'
import { AuthStackScreen } from './AuthStackScreen'
import { LoginStackScreen } from './LoginStackScreen'
import { useRoot } from './state'
import { Waiting } from './Waiting'

export const AppLightTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, primary: variables.primaryColor, background: '#fff' },
}

// The address shows the page's name only: parameters hold records and tokens.
const linking = {
  prefixes: [],
  getPathFromState: (state: { routes: { name: string }[]; index?: number }) =>
    `/${state.routes[state.index ?? state.routes.length - 1]?.name ?? ''}`,
  // What the browser remembers of an earlier load leads to the first page.
  getStateFromPath() {
    const first = navigationRef.isReady() ? navigationRef.getRootState()?.routes[0] : undefined
    return first && { routes: [first as { name: string }] }
  },
}

function tellRoute() {
  const name = navigationRef.getCurrentRoute()?.name ?? ''
  setCurrentRouteName(name)
  observables.triggerPageRouteObservable(name)
  followHeading()
}

/** Whoever moves on wants to see the page: a live class that fills the screen becomes small. */
function onNavigationContainerStateChange() {
  tellRoute()
  ClassroomPageObservables.triggerLiveClassFullScreenObservable(false)
}

function onNavigationContainerReady() {
  tellRoute()
  observables.triggerNavigationContainerLoadedObservable(true)
}

/** When nobody else wants the back key: a page back, or out of the app, which goes on while a download runs. */
function lastResort() {
  if (navigationRef.canGoBack()) navigationRef.goBack()
  else {
    void BgDownloadModule.isDownloadActive().then((active) =>
      active ? AppExitControlModule.minimizeApp() : AppExitControlModule.exitApp(),
    )
  }
  return true
}

export function Navigator() {
  const { loginState } = useRoot()
  useEffect(() => {
    const stop = [addBackHandler('last', lastResort), startBack()]
    return () => stop.forEach((end) => end())
  }, [])
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={AppLightTheme}
      linking={linking}
      // It names tabs, not pages.
      documentTitle={{ enabled: false }}
      onReady={onNavigationContainerReady}
      onStateChange={onNavigationContainerStateChange}
    >
      {loginState === LoginState.loggedIn && <AuthStackScreen />}
      {loginState === LoginState.need_login && <LoginStackScreen />}
      {loginState === LoginState.init && <Waiting />}
    </NavigationContainer>
  )
}
