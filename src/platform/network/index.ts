import NetInfo from '@react-native-community/netinfo'
import { defaultGateway } from '@/platform/gateway'

// Whether a network leads anywhere is asked of the services that the app needs, and any answer will do: some networks
// block the host that Android asks by itself, and an iPhone asks none.
NetInfo.configure({
  useNativeReachability: false,
  reachabilityUrl: `${process.env.EXPO_PUBLIC_GATEWAY ?? defaultGateway}/actuator/health`,
  reachabilityTest: async () => true,
})

/**
 * Tells whether the network is reachable, and which kind it is: at once, then at each change; null while that isn't
 * known yet.
 */
export const listenToNetwork = (heard: (reachable: boolean | null, name?: string) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected, isInternetReachable, type }) =>
    heard(isConnected === false ? false : isInternetReachable, type),
  )
