import NetInfo from '@react-native-community/netinfo'

/** Tells whether the network is reachable: at once, then at each change; null while that isn't known yet. */
export const listenToNetwork = (heard: (reachable: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
    heard(isConnected === false ? false : isInternetReachable),
  )
