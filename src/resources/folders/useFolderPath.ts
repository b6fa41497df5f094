import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { sameId } from '@/core/common/ids'
import { isRefusal, shouldRetryApiCall } from '@/core/services/failure'
import type { ApiErrorRecord, Id } from '@/records/common'
import type { FolderPathEntry, ResourceRecord } from '@/records/work'
import { tellChange, type Change, type Home } from '@/resources/home'
import { useBack } from '@/ui/navigation/back'

export type FolderPath = readonly FolderPathEntry[]

const homeKey = ({ id, fromCourse }: Home) => `${fromCourse ? 'course' : 'classroom'} ${id}`

/** The way from the top level to the folder shown, which is the last entry. */
export function useFolderPath(home: Home, name: string) {
  const [path, setPath] = useState<FolderPath>([{ id: null, name, index: 0, home: homeKey(home) }])
  const up = () => setPath(path.slice(0, -1))
  const folderId = path.at(-1)!.id
  return {
    path,
    folderId,
    open: ({ id, title = '' }: ResourceRecord) => setPath([...path, { id, name: title, index: path.length }]),
    goTo: ({ index }: FolderPathEntry) => setPath(path.slice(0, index + 1)),
    /** Shows where a resource was moved to, if it was one of these. */
    follow: (moved: FolderPath) =>
      setPath((now) => (moved[0]?.home === now[0]!.home ? [now[0]!, ...moved.slice(1)] : now)),
    up,
    /** The folder shown has gone unheard: tells every page that is in it, or adds to it. */
    tellGone: () => folderId !== null && tellChange(home, { id: folderId, groupID: path.at(-2)?.id }, true),
    /** Somebody may rename or delete a folder on the way. */
    heed: ({ resource, delete: gone }: Change) =>
      setPath((now) => {
        const at = now.findIndex(({ id }) => sameId(id, resource.id))
        if (at < 0) return now
        const name = resource.title ?? ''
        return gone
          ? now.slice(0, at)
          : now.map((entry, place) => (place === at ? { ...entry, name } : entry))
      }),
  }
}

/** A folder that was deleted while the realtime channel was lost has a list that is refused. */
export function useRefused(folderId: Id | null, failed: ApiErrorRecord | undefined, leave: () => void) {
  // Who has lost the access is refused, too.
  const isGone = folderId !== null && isRefusal(failed) && shouldRetryApiCall(failed?.status)
  const go = useEffectEvent(leave)
  // Once may be a fault of the moment: the list asks again.
  const times = useRef(0)
  useEffect(() => {
    times.current = isGone ? times.current + 1 : 0
    if (times.current === 2) go()
  }, [isGone, failed])
}

/** The back key leads to the folder above before it leaves the page. */
export function useFolderBack({ path, up }: Pick<ReturnType<typeof useFolderPath>, 'path' | 'up'>) {
  useBack(() => {
    if (path.length < 2) return false
    up()
    return true
  })
}
