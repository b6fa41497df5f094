import { environmentsProd } from '@/core/services/env'
import { jitsiCredentials } from '@/core/user/session'

/** Two people alone are connected directly. The credentials are those of the moment. */
export const P2POptions = () => ({
  enabled: true,
  backToP2PDelay: 5,
  stunServers: [{ urls: `stun:${jitsiCredentials.domainName}:3478` }],
})

/** Who speaks is found by the sound's level. A camera goes to the bridge in three sizes all the same, as it wants them. */
export const jitsiMeetJSInitOptions = { disableAudioLevels: false, disableSimulcast: true }

export const jitsiConferenceOptions = () => ({ testing: {}, p2p: P2POptions() })

export const jitsiConnectionOptions = () => {
  const { domainName } = jitsiCredentials
  return {
    hosts: { domain: domainName, muc: `conference.${domainName}` },
    serviceUrl: `https://${domainName}/http-bind`,
    p2p: P2POptions(),
  }
}

/** The sandbox's own conference, if that is what answers; the real services name none. */
export const sandboxSocket = ({ socketPath } = jitsiCredentials): string | undefined =>
  socketPath && new URL(socketPath, environmentsProd.websocketUrl).href.replace(/^http/, 'ws')
