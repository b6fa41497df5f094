import NetInfo from '@react-native-community/netinfo'
import { defaultGateway } from '@/platform/gateway'

// An iPhone doesn't know whether its network leads anywhere, so the package asks: not a host of its own choice,
// which some networks block, but the services that the app needs. Any answer will do.
NetInfo.configure({
  reachabilityUrl: `${process.env.EXPO_PUBLIC_GATEWAY ?? defaultGateway}/actuator/health`,
  reachabilityTest: async () => true,
})

/** Tells whether the network is reachable: at once, then at each change; null while that isn't known yet. */
export const listenToNetwork = (heard: (reachable: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
    heard(isConnected === false ? false : isInternetReachable),
  )
