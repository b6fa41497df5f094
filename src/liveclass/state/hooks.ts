import { MediaType } from '@/liveclass/conference/enums'
import type { LiveClassHost } from '@/records/classroom'
import { useLiveClass } from './running'

const nobody: LiveClassHost[] = []

/** Everybody in the class, the user first; who hasn't announced a name yet has none. */
export const useParticipants = () => useLiveClass(({ people }) => people)

/** The conference id of whoever presents. */
export const usePresenter = () => useLiveClass(({ presenter }) => presenter)

/** The class's hosts, as entries with a platform user id. */
export const useLiveClassHosts = () => useLiveClass(({ classroom }) => classroom.liveClassHosts ?? nobody)

/** The picture to show for a conference id, if there is one. */
export const useVideoTrack = (id: string) =>
  useLiveClass(({ tracks }) =>
    tracks[id]?.findLast((track) => track.getType() === MediaType.VIDEO && !track.isMuted()),
  )

/** Whether nothing can be heard of a conference id. */
export const useIsSilent = (id: string) =>
  useLiveClass(
    ({ tracks }) => !tracks[id]?.some((track) => track.getType() === MediaType.AUDIO && !track.isMuted()),
  )

/** The conference id of whom the large video shows: a person, or a shared screen. */
export const useLargeVideoUser = () => useLiveClass(({ large }) => large)
