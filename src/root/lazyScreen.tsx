import { useNavigation } from '@react-navigation/native'
import { useEffect, useState, type ComponentType, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { isOld } from '@/platform/arriving'
import { useLeaveWhenGone } from '@/ui/data/useLeaveWhenGone'
import { Header } from '@/ui/Header'
import type { Page } from '@/ui/navigation/routes'
import { FailedNotice, Notice } from '@/ui/Notice'
import { PageLoader } from '@/ui/PageLoader'
import { PageBoundary } from './PageBoundary'

type Screen = Page<never>
interface Props {
  route?: { params?: object }
}

/**
 * Draws a page once its code is there; one that can't be fetched is tried again by hand, or with the network back.
 * `bare` pages bring their own header, so that without them there would be no way back.
 */
export function lazyScreen(load: () => Promise<Screen>, bare = false): ComponentType<Props> {
  let loaded: Screen | undefined
  return function LazyScreen(props) {
    useLeaveWhenGone(props.route?.params)
    const [state, setState] = useState<'loading' | 'failed' | 'loaded'>(loaded ? 'loaded' : 'loading')
    useObservable(observables.getInternetReachableObservable, (reachable) => {
      if (reachable && state === 'failed') setState('loading')
    })
    useEffect(() => {
      if (state !== 'loading') return
      let open = true
      load().then(
        (screen) => {
          loaded = screen
          if (open) setState('loaded')
        },
        () => {
          if (!open) return
          setState('failed')
          void isOld()
        },
      )
      return () => void (open = false)
    }, [state])
    const failed = (notice: ReactNode) => (
      <View style={styles.page}>
        {bare && <WayBack />}
        <View style={styles.middle}>{notice}</View>
      </View>
    )
    if (state === 'loaded' && loaded) {
      const Loaded = loaded as unknown as ComponentType<object>
      const broken = (retry: () => void) =>
        failed(
          <Notice
            icon="alert-circle-outline"
            title="Something went wrong"
            action={{ title: 'Try again', onPress: retry }}
          />,
        )
      return (
        <PageBoundary broken={broken}>
          <Loaded {...props} />
        </PageBoundary>
      )
    }
    if (state === 'loading')
      return (
        <View style={styles.middle}>
          <PageLoader />
        </View>
      )
    return failed(<FailedNotice retry={() => setState('loading')} />)
  }
}

function WayBack() {
  const navigation = useNavigation()
  return navigation.canGoBack() ? <Header onBackPress={() => navigation.goBack()} /> : null
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
})
