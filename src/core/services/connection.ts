import { subject, useHeld } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { useSession, websocketConnected } from '@/core/user/session'
import { listenToNetwork } from '@/platform/network'
import type { UserWebsocket } from './realtime'

/** What the app reaches: nothing, the network, or the realtime channel, too. */
export type Connection = 'none' | 'network' | 'channel'

const reachable = observables.getInternetReachableObservable()

/** Undefined until the device has told for the first time. */
export const isReachable = () => reachable.value ?? undefined

const nameOf = (network: boolean | null | undefined, channel: boolean): Connection =>
  network === false ? 'none' : channel ? 'channel' : 'network'

export const connection = () => nameOf(reachable.value, websocketConnected)

export const useConnection = () =>
  nameOf(
    useHeld(observables.getInternetReachableObservable),
    useSession(() => websocketConnected),
  )

const returns = subject<void>(false)
let was: boolean | null | undefined
reachable.subscribe((now) => {
  if (now === true && was !== true) returns.publish()
  was = now
})
observables.getSocketReconnectionObservable().subscribe(() => returns.publish())

/** Runs whenever the network or the realtime channel is back, until the result is called. */
export function onReturn(run: () => void): () => void {
  const subscription = returns.source.subscribe(run)
  return () => subscription.unsubscribe()
}

/** Follows the device's network for the whole app, and keeps the channel with it. */
export function watchNetwork(channel: UserWebsocket): () => void {
  let settled: ReturnType<typeof setTimeout> | undefined
  let last: { isReachable: boolean; name?: string } | undefined
  const stop = listenToNetwork((now, name) => {
    clearTimeout(settled)
    settled = setTimeout(() => {
      channel.internetReachable = now
      if (now && last && (!last.isReachable || last.name !== name)) channel.renew()
      if (now !== null) last = { isReachable: now, name }
      if (now && !channel.connected && channel.autoReconnect) channel.connect()
      observables.triggerInternetReachableObservable(now)
    }, 1000)
  })
  return () => {
    clearTimeout(settled)
    stop()
  }
}
