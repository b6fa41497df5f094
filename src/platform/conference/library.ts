/*
 * Loads the packaged conference library and fits it to ConferenceLibrary. Most calls pass straight
 * through, but createConnection changes the connection it returns, so that each room opened from
 * it has gone through lastPresence and then onePicture.
 */
import { arriving } from '@/platform/arriving'
import { lastPresence } from './lastPresence'
import { onePicture } from './onePicture'
import type { ConferenceLibrary, ConferenceTrack, Connection, TrackOptions } from './types'

/** The library as its package hands it over. */
interface Packaged {
  init(options: object): void
  setLogLevel(level: string): void
  logLevels: { ERROR: string }
  isDesktopSharingEnabled(): boolean
  createLocalTracks(options: TrackOptions): Promise<ConferenceTrack[]>
  JitsiConnection: new (application: undefined, token: undefined, options: object) => Connection
}

export async function loadLibrary(): Promise<ConferenceLibrary> {
  const { default: library } = (await arriving(
    () => import('@lyno/lib-jitsi-meet/lib-jitsi-meet.min.js'),
  )) as unknown as {
    default: Packaged
  }
  library.setLogLevel(library.logLevels.ERROR)
  return {
    init: (options) => library.init(options),
    isDesktopSharingEnabled: () => library.isDesktopSharingEnabled(),
    createConnection(options) {
      const connection = new library.JitsiConnection(undefined, undefined, options)
      // Taken before the next line puts a new function in its place, which would otherwise call
      // itself without end. Bound, because it is called without its connection.
      const open = connection.initJitsiConference.bind(connection)
      connection.initJitsiConference = (name, conference) => onePicture(lastPresence(open(name, conference)))
      return connection
    },
    createLocalTracks: (options) => library.createLocalTracks(options),
  }
}
