import { UserActions, VideoType, type UserAction } from '@/liveclass/conference/enums'
import type { LiveClass } from './liveClass'
import { entryOf, withoutReplaced } from './people'

export const shownIn = ({ everybody, gone }: LiveClass) => withoutReplaced(everybody, gone)

/** A shared screen keeps the large video against everybody else. */
const showsScreen = (now: LiveClass) =>
  !!entryOf(shownIn(now), now.large) &&
  !!now.tracks[now.large]?.some((track) => track.getVideoType() === VideoType.DESKTOP)

/** Shows somebody large. */
export const withLarge = (now: LiveClass, id: string): LiveClass =>
  showsScreen(now) || id === now.large ? now : { ...now, large: id }

/** The small box always shows one participant. */
export const withGrid = (now: LiveClass, isGrid: boolean): LiveClass =>
  !now.isFull || isGrid === now.isGrid ? now : { ...now, isGrid }

/** Who is shown large after somebody has come or gone. */
export function afterMove(now: LiveClass, id: string, left: boolean): LiveClass {
  const { large, me } = now
  if (!left) return !large || large === me ? withLarge(now, id) : now
  if (id !== large) return now
  return withLarge(now, shownIn(now).find(({ jitsiUserID }) => jitsiUserID !== me)?.jitsiUserID ?? me)
}

/** Three people or more are shown in a grid, unless a screen or the whiteboard is what matters. */
export function withView(now: LiveClass, id: string, action: UserAction): LiveClass {
  const isCrowd = shownIn(now).filter(({ fakeParticipant }) => !fakeParticipant).length > 2
  if (action === UserActions.LEFT && id === now.large && isCrowd) return withGrid(now, true)
  if (showsScreen(now)) return withGrid(now, false)
  return !now.isBoard || action === UserActions.NONE ? withGrid(now, isCrowd) : now
}
