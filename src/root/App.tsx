/*
 * Sets up the providers around the whole app and chooses what stands inside them: Beginning until
 * webConfigData is there, then the Navigator with the live class containers. Loader, toasts,
 * questions and the gateway alert lie outside that choice, so they work in both cases. As later
 * siblings they are drawn over the pages.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { lazy, Suspense, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureRoot } from '@/platform/motion'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { queryClient } from '@/core/kept/cache'
import { LoginState } from '@/core/common/enums'
import { publishableKey } from '@/core/common/publishableKey'
import { useSession } from '@/core/user/session'
import { LiveClassFloatingContainer, LiveClassPersonalChatFloatingContainer } from '@/liveclass'
import { arriving } from '@/platform/arriving'
import { CardProvider } from '@/platform/cards'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { AskHost } from '@/ui/AskHost'
import { useBeneath } from '@/ui/covering'
import { ToastHost } from '@/ui/ToastHost'
import { Beginning } from './Beginning'
import { startApp } from './follow'
import { Navigator } from './Navigator'
import { FullScreenLoader } from './overlays/FullScreenLoader'
import { GatewayDownAlert } from './overlays/GatewayDownAlert'
import { OfflineNotice } from './overlays/OfflineNotice'
import { useRoot } from './state'

/**
 * Outside development builds this is undefined and nothing is rendered for it. React's lazy
 * expects a default export, so the named one is wrapped.
 */
const SandboxAccounts = __DEV__
  ? lazy(() =>
      arriving(() => import('./overlays/SandboxAccounts')).then((m) => ({ default: m.SandboxAccounts })),
    )
  : undefined

/** The root: it lives as long as the process. */
export function App() {
  // The login state decides on the live class containers. While the gateway dialog shows, the
  // personal chat is taken away but the live class itself stays mounted, so the dialog doesn't end
  // it.
  const { webConfigData, loginState, showGatewayDownDialog } = useRoot()
  // These props go to the innermost View alone, so they reach the pages and the personal chat, but
  // not the live class, the offline notice or the overlays.
  const covered = useBeneath()
  // Runs after the first render is mounted, and whatever startApp returns serves as its cleanup.
  useEffect(startApp, [])
  return (
    <GestureRoot style={styles.all}>
      <SafeAreaProvider>
        <CardProvider publishableKey={useSession(publishableKey)}>
          <QueryClientProvider client={queryClient}>
            <AppStatusBar />
            {webConfigData ? (
              <View style={styles.all}>
                <View style={styles.all}>
                  <View style={styles.all} {...covered}>
                    <Navigator />
                    {loginState === LoginState.loggedIn && !showGatewayDownDialog && (
                      <LiveClassPersonalChatFloatingContainer />
                    )}
                  </View>
                  {loginState === LoginState.loggedIn && <LiveClassFloatingContainer />}
                </View>
                <OfflineNotice />
              </View>
            ) : (
              <Beginning />
            )}
            {SandboxAccounts && (
              <Suspense>
                <SandboxAccounts />
              </Suspense>
            )}
            <FullScreenLoader />
            <ToastHost />
            <AskHost />
            {showGatewayDownDialog && <GatewayDownAlert />}
          </QueryClientProvider>
        </CardProvider>
      </SafeAreaProvider>
    </GestureRoot>
  )
}

const styles = StyleSheet.create({ all: { flex: 1 } })
