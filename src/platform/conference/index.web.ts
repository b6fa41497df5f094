import { arriving } from '@/platform/arriving'
import type { ConferenceLibrary } from './types'

export { ConferenceVideo } from './ConferenceVideo.web'
export { playSound } from './sound.web'

/** Fetched when a class opens: the sandbox's own conference where there is one, else the library. */
export const loadConference = async (sandboxSocket?: string): Promise<ConferenceLibrary> =>
  sandboxSocket
    ? (await arriving(() => import('./sandbox/SandboxConference'))).sandboxConference(sandboxSocket)
    : (await arriving(() => import('./library'))).loadLibrary()
